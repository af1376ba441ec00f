import { useEffect, useRef, useState } from 'react';

/** Whether a field counts as focused. The flag changes only after the delay for that direction has passed. */
export const useDelayedFocusState = (delays: { in: number; out: number }) => {
  const [isFocused, setFlag] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const setFocused = (next: boolean) => {
    clearTimeout(timer.current);
    const delay = next ? delays.in : delays.out;
    if (delay === 0) {
      setFlag(next);
    } else {
      timer.current = setTimeout(() => setFlag(next), delay);
    }
  };
  return [isFocused, setFocused] as const;
};
