import { render } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';

import { LiveRegion } from './LiveRegion';
import { Text as AppText } from './Text';

const say = jest
  .spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
  .mockImplementation();
beforeEach(() => say.mockClear());

test('an iPhone says what appears, once, though it knows no live regions', () => {
  const strip = (message: string, role?: 'alert') => (
    <LiveRegion message={message} role={role}>
      <Text>{message}</Text>
    </LiveRegion>
  );
  const { rerender } = render(strip(''));
  rerender(strip('No connection'));
  rerender(strip('No connection'));
  rerender(strip('The payment failed', 'alert'));
  // Only what is urgent cuts off what is being said, such as the errors of other fields.
  expect(say.mock.calls).toEqual([
    ['No connection', { queue: true }],
    ['The payment failed', { queue: false }],
  ]);
});

test('an iPhone says what a count has become, and not what it was at first', () => {
  const count = (bags: number) => <AppText aria-live="polite">{bags}</AppText>;
  const { rerender } = render(count(1));
  rerender(count(1));
  rerender(count(2));
  expect(say.mock.calls).toEqual([['2', { queue: true }]]);
});
