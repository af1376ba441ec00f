import { useEffect, useRef, useState } from 'react';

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
