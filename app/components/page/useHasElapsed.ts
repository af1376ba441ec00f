import { useEffect, useState } from 'react';

const DEFAULT_DELAY_MS = 300;

export const useHasElapsed = (delayMs = DEFAULT_DELAY_MS): boolean => {
  const [hasElapsed, setHasElapsed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasElapsed(true), delayMs);
    return () => clearTimeout(timer);
  }, [delayMs]);
  return hasElapsed;
};
