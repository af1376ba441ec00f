import { useState } from 'react';

import { useWork } from '#/components/controls/touchable/useWork';

/** Takes a pass out of the app, one way at a time. The work answers false, or rejects, when it could not. */
export const useExport = () => {
  const [hasFailed, setFailed] = useState(false);
  const [isWorking, start] = useWork(async (work: () => Promise<unknown>) => {
    setFailed(false);
    const isDone = await work().catch(() => false);
    setFailed(isDone === false);
  });
  const run = (work: () => Promise<unknown>) => (isWorking ? undefined : start(work));
  return { isWorking, hasFailed, run };
};
