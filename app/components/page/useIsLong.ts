import { useEffect, useState } from 'react';

const PATIENCE = 300;

/** Tells whether a wait is long enough to show that something is under way. */
export const useIsLong = (): boolean => {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return isLong;
};
