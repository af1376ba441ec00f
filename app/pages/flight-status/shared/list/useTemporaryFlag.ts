import { useEffect, useRef, useState } from 'react';

/** A flag that falls by itself after a time, counted from when it was raised last. */
export const useTemporaryFlag = (duration: number): [isRaised: boolean, raise: () => void] => {
  const [isRaised, setRaised] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const raise = () => {
    clearTimeout(timer.current);
    setRaised(true);
    timer.current = setTimeout(() => setRaised(false), duration);
  };
  return [isRaised, raise];
};
