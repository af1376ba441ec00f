import { useCallback, useLayoutEffect, useRef } from 'react';

/** A function that stays the same while what it does is that of the latest render. For handlers only. */
export const useStableCallback = <Arguments extends unknown[], Result>(
  callback: (...args: Arguments) => Result,
): ((...args: Arguments) => Result) => {
  const latest = useRef(callback);
  useLayoutEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Arguments) => latest.current(...args), []);
};
