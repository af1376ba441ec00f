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

export const handleRendered = (): void => {
  emitAppearances(
    getVisibleScreens(state).map(({ componentId, name }) => ({ componentId, componentName: name })),
  );
  releaseScreens(new Set(getAllScreens(state).map((screen) => screen.componentId)));
};

const mountedScreens = new Map<string, Promise<void>>();

export const trackMountedScreen = (componentId: string): (() => void) => {
  let resolveUnmounted = () => {};
  mountedScreens.set(componentId, new Promise((resolve) => (resolveUnmounted = resolve)));
  return () => {
    mountedScreens.delete(componentId);
    resolveUnmounted();
  };
};

export const waitForDismissals = async (): Promise<void> => {
  const open = new Set(getAllScreens(state).map((screen) => screen.componentId));
  await Promise.all(
    [...mountedScreens].map(([componentId, gone]) => open.has(componentId) || gone),
  );
};
