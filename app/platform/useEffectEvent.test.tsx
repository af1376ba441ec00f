/*
 * Checks that an effect's function sees the current props inside `memo()`. With a function stuck
 * at its first values, the second render would record 1 again.
 */
import { render } from '@testing-library/react-native';
import { memo, useEffect } from 'react';

import { useEffectEvent } from './useEffectEvent';

test('an effect inside a memo component calls with the latest values', async () => {
  const seen: number[] = [];
  const Counter = memo(({ count }: { count: number }) => {
    const recordCount = useEffectEvent(() => seen.push(count));
    useEffect(() => void recordCount(), [count]);
    return null;
  });
  const { rerender } = await render(<Counter count={1} />);
  await rerender(<Counter count={2} />);
  expect(seen).toEqual([1, 2]);
});
