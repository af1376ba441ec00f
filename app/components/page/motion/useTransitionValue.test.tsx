import { act, renderHook } from '@testing-library/react-native';

import { useTransitionValue } from './useTransitionValue';

jest.useFakeTimers();

test('turns round on the way, also back to where it came from', async () => {
  const { result, rerender } = renderHook(
    (goal: number) => useTransitionValue(goal, { duration: 200, affectsLayout: true }),
    { initialProps: 0 },
  );
  const places: number[] = [];
  result.current.addListener(({ value }) => places.push(value));
  const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));

  rerender(1);
  await wait(60);
  expect(places.at(-1)).toBeGreaterThan(0);
  expect(places.at(-1)).toBeLessThan(1);
  rerender(0);
  await wait(300);
  expect(places.at(-1)).toBe(0);
  rerender(1);
  await wait(300);
  expect(places.at(-1)).toBe(1);
});
