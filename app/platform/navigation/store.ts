import { createObservers } from '../observers';
import { emitAppearances, releaseScreens } from './events';
import { EMPTY_HOST, getAllScreens, getVisibleScreens } from './hostState';
import type { HostState } from './layout';

let state = EMPTY_HOST;
const observers = createObservers();

export const getState = (): HostState => state;

export const setState = (next: HostState): void => {
  if (next === state) return;
  state = next;
  observers.notify();
};

export const { subscribe } = observers;

/** Runs each time the drawing has caught up with the state. */
export const handleRendered = (): void => {
  emitAppearances(
    getVisibleScreens(state).map(({ componentId, name }) => ({ componentId, componentName: name })),
  );
  releaseScreens(new Set(getAllScreens(state).map((screen) => screen.componentId)));
};

/** The screens that are drawn, and what settles once each is gone. */
const mountedScreens = new Map<string, Promise<void>>();

/** Notes that a screen is drawn, and answers what to call when it is gone. */
export const trackMountedScreen = (componentId: string): (() => void) => {
  let leave = () => {};
  mountedScreens.set(componentId, new Promise((resolve) => (leave = resolve)));
  return () => {
    mountedScreens.delete(componentId);
    leave();
  };
};

/** Settles once no screen is drawn any more that was closed, its way out included. */
export const waitForDismissals = async (): Promise<void> => {
  const open = new Set(getAllScreens(state).map((screen) => screen.componentId));
  await Promise.all(
    [...mountedScreens].map(([componentId, gone]) => open.has(componentId) || gone),
  );
};
