import { render } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';

import { ChangeAnnouncement } from './ChangeAnnouncement';
import { LiveRegion } from './LiveRegion';
import { Text as AppText } from './Text';

const announce = jest
  .spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
  .mockImplementation();
beforeEach(() => announce.mockClear());

test('iOS announces the message of a live region once, although it does not support live regions', () => {
  const renderRegion = (message: string, role?: 'alert') => (
    <LiveRegion message={message} role={role}>
      <Text>{message}</Text>
    </LiveRegion>
  );
  const { rerender } = render(renderRegion(''));
  rerender(renderRegion('No connection'));
  rerender(renderRegion('No connection'));
  rerender(renderRegion('The payment failed', 'alert'));
  // Only an alert interrupts the current announcement, such as the errors of other fields.
  expect(announce.mock.calls).toEqual([
    ['No connection', { queue: true }],
    ['The payment failed', { queue: false }],
  ]);
});

test('a change is announced once, also if it is taken back', () => {
  const { rerender } = render(<ChangeAnnouncement message="Gate 7" />);
  for (const message of ['Gate 7', 'Gate 9', 'Gate 9', 'Gate 7']) {
    rerender(<ChangeAnnouncement message={message} />);
  }
  expect(announce.mock.calls.map(([message]) => message)).toEqual(['Gate 9', 'Gate 7']);
});

test('iOS announces a count when it changes, but not the first one', () => {
  const count = (bags: number) => <AppText aria-live="polite">{bags}</AppText>;
  const { rerender } = render(count(1));
  rerender(count(1));
  rerender(count(2));
  expect(announce.mock.calls).toEqual([['2', { queue: true }]]);
});
