import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * What an effect calls, with the values of the latest render. React has the same, which in 19.2 keeps its first values
 * inside `memo()`.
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
