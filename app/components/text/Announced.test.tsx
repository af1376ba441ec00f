import { render } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';

import { Announced } from './Announced';

test('an iPhone says what appears, once, though it knows no live regions', () => {
  const say = jest
    .spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
    .mockImplementation();
  const strip = (words: string, role?: 'alert') => (
    <Announced words={words} role={role}>
      <Text>{words}</Text>
    </Announced>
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
