import { useSyncExternalStore } from 'react';

import { Navigation, useScreenId } from '#/platform/navigation';
import { createObservers } from '#/platform/observers';

// Which screens wait for the airline or for the next page. Only what shows it is rendered again as that changes, so that a
// press is answered at once, however much stands around the button. The cart that the airline has is busy by its own id.

interface BusyTask {
  screenId: string;
  isPayment: boolean;
}

const busyTasks = new Set<BusyTask>();
const { subscribe, notify } = createObservers();

/** The screen is busy until the answer is called. */
export const startBusyTask = (screenId: string, { isPayment = false } = {}): (() => void) => {
  const work = { screenId, isPayment };
  busyTasks.add(work);
  notify();
  return () => {
    if (busyTasks.delete(work)) notify();
  };
};

const hasBusyTask = (isMeant: (work: BusyTask) => boolean): boolean => [...busyTasks].some(isMeant);

export const isBusy = (screenId: string): boolean =>
  hasBusyTask((work) => work.screenId === screenId);

/** Does some work for a screen, which is busy once that takes longer than a moment, in milliseconds. */
export const runBusyTask = async <Result>(
  screenId: string,
  moment: number,
  work: () => Promise<Result>,
): Promise<Result> => {
  // Who waits already goes on waiting.
  let endWork = isBusy(screenId) ? startBusyTask(screenId) : undefined;
  const timer = setTimeout(() => {
    endWork ??= startBusyTask(screenId);
  }, moment);
  try {
    return await work();
  } finally {
    clearTimeout(timer);
    endWork?.();
  }
};

const subscribeToTasksAndScreens = (observer: () => void): (() => void) => {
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
    isBusy(screenId) || (cartId ? isBusy(cartId) && Navigation.isVisible(screenId) : false);
  return useSyncExternalStore(subscribeToTasksAndScreens, read, read);
};

/** Whether what they wait for is a payment. */
export const useIsPaying = (): boolean => {
  const screenId = useScreenId();
  const read = () => hasBusyTask((work) => work.isPayment && work.screenId === screenId);
  return useSyncExternalStore(subscribe, read, read);
};
