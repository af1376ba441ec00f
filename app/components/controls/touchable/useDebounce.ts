import { useRef } from 'react';

import { useStableCallback } from '#/components/form/useStableCallback';

/**
 * A function that does `action` once for a burst of calls that come less than `pause` milliseconds
 * apart: the first one counts. What is pressed through a `Touchable` needs none.
 */
export const useDebounce = <Arguments extends unknown[]>(
  action: (...args: Arguments) => unknown,
  pause = 50,
): ((...args: Arguments) => void) => {
  const lastCall = useRef(-Infinity);
  return useStableCallback((...args: Arguments) => {
    const moment = performance.now();
    const isInBurst = moment - lastCall.current < pause;
    lastCall.current = moment;
    if (!isInBurst) action(...args);
  });
};
