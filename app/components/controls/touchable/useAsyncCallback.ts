import { useState } from 'react';

import { useStableCallback } from '#/components/page/useStableCallback';

export const useAsyncCallback = <Args extends unknown[]>(
  callback: (...args: Args) => Promise<unknown>,
): [isWorking: boolean, run: (...args: Args) => Promise<void>] => {
  const [isWorking, setIsWorking] = useState(false);
  const run = useStableCallback(async (...args: Args) => {
    setIsWorking(true);
    try {
      await callback(...args);
    } finally {
      setIsWorking(false);
    }
  });
  return [isWorking, run];
};
