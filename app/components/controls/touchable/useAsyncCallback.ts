import { useState } from 'react';

import { useStableCallback } from '#/components/page/useStableCallback';

/** Runs something that takes a while, and tells whether it is going on: `[isWorking, run]`. */
export const useAsyncCallback = <Args extends unknown[]>(
  work: (...args: Args) => Promise<unknown>,
): [isWorking: boolean, run: (...args: Args) => Promise<void>] => {
  const [isWorking, setIsWorking] = useState(false);
  const run = useStableCallback(async (...args: Args) => {
    setIsWorking(true);
    try {
      await work(...args);
    } finally {
      setIsWorking(false);
    }
  });
  return [isWorking, run];
};
