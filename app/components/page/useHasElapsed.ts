import { useEffect, useState } from 'react';

const DEFAULT_DELAY_MS = 300;

/** Tells whether a wait is long enough to show that something is under way. */
export const useHasElapsed = (patience = DEFAULT_DELAY_MS): boolean => {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), patience);
    return () => clearTimeout(timer);
  }, [patience]);
  return isLong;
};
