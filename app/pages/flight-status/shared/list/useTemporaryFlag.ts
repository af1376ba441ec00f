import { useEffect, useRef, useState } from 'react';

export const useTemporaryFlag = (duration: number): [isRaised: boolean, raise: () => void] => {
  const [isRaised, setIsRaised] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const raise = () => {
    clearTimeout(timer.current);
    setIsRaised(true);
    timer.current = setTimeout(() => setIsRaised(false), duration);
  };
  return [isRaised, raise];
};
