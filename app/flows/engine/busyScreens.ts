import { useEffect, useSyncExternalStore } from 'react';

import { useScreenId } from '#/platform/navigation';

// Which screens wait for the airline or for the next page. Only what shows it is drawn anew as that changes, so that a
// press is answered at once, however much stands around the button.

const works = new Set<{ screenId: string }>();
const observers = new Set<() => void>();

const tellObservers = () => {
  for (const observer of [...observers]) observer();
};

const subscribe = (observer: () => void) => {
  observers.add(observer);
  return () => void observers.delete(observer);
};

/** The screen is busy until the answer is called. */
export const beginWork = (screenId: string): (() => void) => {
  const work = { screenId };
  works.add(work);
  tellObservers();
  return () => {
    if (works.delete(work)) tellObservers();
  };
};

export const isBusy = (screenId: string): boolean =>
  [...works].some((work) => work.screenId === screenId);

/** Whether the person has to wait, so that the pressed button can say so. */
export const useIsBusy = (): boolean => {
  const screenId = useScreenId();
  const read = () => isBusy(screenId);
  return useSyncExternalStore(subscribe, read, read);
};

/** For work that something else begins and ends. */
export const useBusyWhile = (isWorking: boolean): void => {
  const screenId = useScreenId();
  useEffect(() => (isWorking ? beginWork(screenId) : undefined), [isWorking, screenId]);
};
