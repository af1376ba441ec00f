import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { colors } from '#/config/theme';

import Touchable, { type TouchableProps } from './Touchable';

const area = (props: TouchableProps) => (
  <Touchable {...props}>
    <Text>Pay</Text>
  </Touchable>
);

const tapAt = (timestamp: number) =>
  fireEvent.press(screen.getByText('Pay'), { nativeEvent: { timestamp } });

test('two or three quick taps count once, and a stepper may ask for a shorter pause', () => {
  const onPress = jest.fn();
  const { rerender } = render(area({ onPress }));
  [1000, 1200, 1400, 1800].forEach(tapAt);
  expect(onPress).toHaveBeenCalledTimes(2);

  rerender(area({ onPress, delayTime: 20 }));
  [3000, 3120, 3240].forEach(tapAt);
  expect(onPress).toHaveBeenCalledTimes(5);
});

test('the second tap does not press what has opened under the finger', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const tap = (timestamp: number, pageY: number) =>
    fireEvent.press(screen.getByText('Pay'), { nativeEvent: { timestamp, pageX: 200, pageY } });
  render(area({ onPress: first }));
  tap(1000, 700);
  screen.unmount();
  render(area({ onPress: second }));
  tap(1150, 703);
  expect(second).not.toHaveBeenCalled();
  tap(1200, 300);
  expect(second).toHaveBeenCalledTimes(1);
});

test('a key pressed on one control does not silence the next', () => {
  const onPress = jest.fn();
  const press = (timestamp: number) =>
    fireEvent.press(screen.getByText('Pay'), { nativeEvent: { timestamp, pageX: 0, pageY: 0 } });
  render(area({ onPress }));
  press(20_000);
  screen.unmount();
  render(area({ onPress }));
  press(20_100);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('no second press while the work of the first goes on', async () => {
  let finish = () => {};
  const onPress = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  render(area({ onPress }));
  tapAt(1000);
  tapAt(9000);
  expect(onPress).toHaveBeenCalledTimes(1);

  finish();
  await Promise.resolve();
  await Promise.resolve();
  tapAt(12000);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('a disabled area, and one with nothing to do, ignore taps', () => {
  const onPress = jest.fn();
  const { rerender } = render(area({ disabled: true, onPress }));
  tapAt(1000);
  rerender(area({ onPress: null }));
  tapAt(3000);
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.queryByRole('button')).toBeNull();
});

test('a ripple takes a colour, its key or none', () => {
  expect(Touchable.Ripple('QV_RED', true)).toEqual({ color: colors.QV_RED, borderless: true });
  expect(Touchable.Ripple('#123456')).toEqual({ color: '#123456', borderless: false });
  expect(Touchable.Ripple(null, true)).toEqual({ borderless: true });
});
