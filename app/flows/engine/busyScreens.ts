import { useSyncExternalStore } from 'react';

import { Navigation, useScreenId } from '#/platform/navigation';
import { createObservers } from '#/platform/observers';

// Screens that wait for the server or for the next page. Only the components that show this render
// again when it changes, so that a press is answered at once. A cart that is being saved is busy,
// too, under its own id.

interface BusyTask {
  screenId: string;
  isPayment: boolean;
}

const busyTasks = new Set<BusyTask>();
const { subscribe, notify } = createObservers();

export const startBusyTask = (screenId: string, { isPayment = false } = {}): (() => void) => {
  const task = { screenId, isPayment };
  busyTasks.add(task);
  notify();
  return () => {
    if (busyTasks.delete(task)) notify();
  };
};

const hasBusyTask = (predicate: (task: BusyTask) => boolean): boolean =>
  [...busyTasks].some(predicate);

export const isBusy = (screenId: string): boolean =>
  hasBusyTask((task) => task.screenId === screenId);

export const runBusyTask = async <Result>(
  screenId: string,
  delayMs: number,
  task: () => Promise<Result>,
): Promise<Result> => {
  // Keep the spinner up if the screen is already busy.
  let endTask = isBusy(screenId) ? startBusyTask(screenId) : undefined;
  const timer = setTimeout(() => {
    endTask ??= startBusyTask(screenId);
  }, delayMs);
  try {
    return await task();
  } finally {
    clearTimeout(timer);
    endTask?.();
  }
};

const subscribeToTasksAndScreens = (observer: () => void): (() => void) => {
  const unsubscribers = [subscribe(observer), Navigation.subscribe(observer)];
  return () => unsubscribers.forEach((unsubscribe) => unsubscribe());
};

/**
 * True if the user has to wait for the screen or for its cart, so that the pressed button can show
 * it. Covered steps with the same cart show it only when they are visible again.
 */
export const useIsBusy = (cartId?: string | null): boolean => {
  const screenId = useScreenId();
  const getSnapshot = () =>
    isBusy(screenId) || (cartId ? isBusy(cartId) && Navigation.isVisible(screenId) : false);
  return useSyncExternalStore(subscribeToTasksAndScreens, getSnapshot, getSnapshot);
};

export const useIsPaying = (): boolean => {
  const screenId = useScreenId();
  const getSnapshot = () => hasBusyTask((task) => task.isPayment && task.screenId === screenId);
  return useSyncExternalStore(subscribe, getSnapshot, getSnapshot);
};
