import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * Returns a function for effects that calls `event` with the values of the latest render. React
 * 19.2 has its own, which keeps its first values inside `memo()`.
 */
export const useEffectEvent = <Arguments extends unknown[], Result>(
  event: (...args: Arguments) => Result,
): ((...args: Arguments) => Result) => {
  const latest = useRef(event);
  useInsertionEffect(() => {
    latest.current = event;
  });
  return useCallback((...args: Arguments) => latest.current(...args), []);
};
