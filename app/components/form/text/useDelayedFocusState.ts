/*
 * Keeps a focus flag whose changes can wait for a delay. Each call first cancels the waiting
 * change, so the last call wins.
 */
import { useEffect, useRef, useState } from 'react';

export const useDelayedFocusState = (delays: { in: number; out: number }) => {
  const [isFocused, setIsFocused] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const setAfterDelay = (next: boolean) => {
    clearTimeout(timer.current);
    const delay = next ? delays.in : delays.out;
    // Without a delay, no timer postpones the update.
    if (delay === 0) {
      setIsFocused(next);
    } else {
      timer.current = setTimeout(() => setIsFocused(next), delay);
    }
  };
  return [isFocused, setAfterDelay] as const;
};
