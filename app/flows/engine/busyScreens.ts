import { useSyncExternalStore } from 'react';

import { Navigation, useScreenId } from '#/platform/navigation';
import { createObservers } from '#/platform/observers';

// Which screens wait for the airline or for the next page. Only what shows it is rendered again as that changes, so that a
// press is answered at once, however much stands around the button. The cart that the airline has is busy by its own id.

interface Work {
  screenId: string;
  isPayment: boolean;
}

const works = new Set<Work>();
const { subscribe, tell } = createObservers();

/** The screen is busy until the answer is called. */
export const beginWork = (screenId: string, { isPayment = false } = {}): (() => void) => {
  const work = { screenId, isPayment };
  works.add(work);
  tell();
  return () => {
    if (works.delete(work)) tell();
  };
};

const isWorking = (isMeant: (work: Work) => boolean): boolean => [...works].some(isMeant);

export const isBusy = (screenId: string): boolean =>
  isWorking((work) => work.screenId === screenId);

/** Does some work for a screen, which is busy once that takes longer than a moment, in milliseconds. */
export const workFor = async <Result>(
  screenId: string,
  moment: number,
  work: () => Promise<Result>,
): Promise<Result> => {
  // Who waits already goes on waiting.
  let endWork = isBusy(screenId) ? beginWork(screenId) : undefined;
  const timer = setTimeout(() => {
    endWork ??= beginWork(screenId);
  }, moment);
  try {
    return await work();
  } finally {
    clearTimeout(timer);
    endWork?.();
  }
};

const followWorkAndScreens = (observer: () => void): (() => void) => {
  const ends = [subscribe(observer), Navigation.subscribe(observer)];
  return () => ends.forEach((end) => end());
};

/**
 * Whether the person has to wait, for the screen or for its cart, so that the pressed button can say so. The steps that
 * others cover have the same cart, and say so when somebody comes back to them.
 */
export const useIsBusy = (cartId?: string | null): boolean => {
  const screenId = useScreenId();
  const read = () =>
    isBusy(screenId) || (cartId ? isBusy(cartId) && Navigation.isSeen(screenId) : false);
  return useSyncExternalStore(followWorkAndScreens, read, read);
};

/** Whether what they wait for is a payment. */
export const useIsPaying = (): boolean => {
  const screenId = useScreenId();
  const read = () => isWorking((work) => work.isPayment && work.screenId === screenId);
  return useSyncExternalStore(subscribe, read, read);
};
