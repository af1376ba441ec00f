/*
 * Checks which presses Touchable passes on, by sending press events with chosen timestamps and
 * positions instead of waiting. The cases cover repeated taps, taps that land on a newly opened
 * control, handlers that return a promise, and elements that cannot be pressed. The last test
 * covers the Ripple helper.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { colors } from '#/config/theme';

import Touchable, { type TouchableProps } from './Touchable';

const renderTouchable = (props: TouchableProps) => (
  <Touchable {...props}>
    <Text>Pay</Text>
  </Touchable>
);

const tapAt = (timestamp: number) =>
  fireEvent.press(screen.getByText('Pay'), { nativeEvent: { timestamp } });

test('a double or triple tap counts once, and a shorter delayTime lets more presses through', () => {
  const onPress = jest.fn();
  const { rerender } = render(renderTouchable({ onPress }));
  // The first three taps count as one press and the tap at 1800 as the second.
  [1000, 1200, 1400, 1800].forEach(tapAt);
  expect(onPress).toHaveBeenCalledTimes(2);

  rerender(renderTouchable({ onPress, delayTime: 20 }));
  // Gaps of 120 ms are longer than the delay of 20, so all three count and the total goes from 2
  // to 5.
  [3000, 3120, 3240].forEach(tapAt);
  expect(onPress).toHaveBeenCalledTimes(5);
});

test('the second tap of a double tap does not press what has just opened at the same position', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const tap = (timestamp: number, pageY: number) =>
    fireEvent.press(screen.getByText('Pay'), { nativeEvent: { timestamp, pageX: 200, pageY } });
  render(renderTouchable({ onPress: first }));
  tap(1000, 700);
  screen.unmount();
  render(renderTouchable({ onPress: second }));
  // Comes 150 ms later and 3 points lower, so it belongs to the double tap although the component
  // is a new one.
  tap(1150, 703);
  expect(second).not.toHaveBeenCalled();
  // Is 400 points higher up, so it counts even though it follows only 50 ms later.
  tap(1200, 300);
  expect(second).toHaveBeenCalledTimes(1);
});

test('a key press on one control does not block the next control', () => {
  const onPress = jest.fn();
  // A key press has no position of its own and is sent here as 0, 0. Two such presses look like
  // taps on the same spot, but must both count.
  const press = (timestamp: number) =>
    fireEvent.press(screen.getByText('Pay'), { nativeEvent: { timestamp, pageX: 0, pageY: 0 } });
  render(renderTouchable({ onPress }));
  press(20_000);
  screen.unmount();
  render(renderTouchable({ onPress }));
  press(20_100);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('ignores presses while the promise of the last press is pending', async () => {
  // Replaced by the promise's resolver once onPress runs, so the test decides when the work ends.
  let finish = () => {};
  const onPress = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  render(renderTouchable({ onPress }));
  tapAt(1000);
  // Eight seconds after the first tap, so it is the pending promise and not the delay that blocks
  // it.
  tapAt(9000);
  expect(onPress).toHaveBeenCalledTimes(1);

  finish();
  // Gives the promise callbacks that release the control time to run before the next tap.
  await Promise.resolve();
  await Promise.resolve();
  tapAt(12000);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('ignores presses if it is disabled or has no handler', () => {
  const onPress = jest.fn();
  const { rerender } = render(renderTouchable({ disabled: true, onPress }));
  tapAt(1000);
  rerender(renderTouchable({ onPress: null }));
  tapAt(3000);
  expect(onPress).not.toHaveBeenCalled();
  // The role goes away with the handler; `disabled` alone would keep it.
  expect(screen.queryByRole('button')).toBeNull();
});

test('Ripple accepts a key of a color, a color value or null', () => {
  expect(Touchable.Ripple('QV_RED', true)).toEqual({ color: colors.QV_RED, borderless: true });
  expect(Touchable.Ripple('#123456')).toEqual({ color: '#123456', borderless: false });
  expect(Touchable.Ripple(null, true)).toEqual({ borderless: true });
});
