import { act, renderHook } from '@testing-library/react-native';

import { useTransitionValue } from './useTransitionValue';

jest.useFakeTimers();

test('a transition can turn around before it ends, and return to its start', async () => {
  const { result, rerender } = renderHook(
    (goal: number) => useTransitionValue(goal, { duration: 200, affectsLayout: true }),
    { initialProps: 0 },
  );
  const values: number[] = [];
  result.current.addListener(({ value }) => values.push(value));
  const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));

  rerender(1);
  await wait(60);
  expect(values.at(-1)).toBeGreaterThan(0);
  expect(values.at(-1)).toBeLessThan(1);
  rerender(0);
  await wait(300);
  expect(values.at(-1)).toBe(0);
  rerender(1);
  await wait(300);
  expect(values.at(-1)).toBe(1);
});
