import { useEffect, useState } from 'react';

const PATIENCE = 300;

/** Tells whether a wait is long enough to show that something is under way. */
export const useIsLong = (patience = PATIENCE): boolean => {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), patience);
    return () => clearTimeout(timer);
  }, [patience]);
  return isLong;
};
