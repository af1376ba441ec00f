import { createObservers } from '../observers';
import { emitAppearances, releaseScreens } from './events';
import { EMPTY_HOST, screensOf, shownScreensOf } from './hostState';
import type { HostState } from './layout';

let state = EMPTY_HOST;
const observers = createObservers();

export const getState = (): HostState => state;

export const setState = (next: HostState): void => {
  if (next === state) return;
  state = next;
  observers.tell();
};

export const { subscribe } = observers;

/** Runs each time the drawing has caught up with the state. */
export const settleDrawing = (): void => {
  emitAppearances(
    shownScreensOf(state).map(({ componentId, name }) => ({ componentId, componentName: name })),
  );
  releaseScreens(new Set(screensOf(state).map((screen) => screen.componentId)));
};

/** The screens that are drawn, and what settles once each is gone. */
const drawnScreens = new Map<string, Promise<void>>();

/** Notes that a screen is drawn, and answers what to call when it is gone. */
export const markDrawn = (componentId: string): (() => void) => {
  let leave = () => {};
  drawnScreens.set(componentId, new Promise((resolve) => (leave = resolve)));
  return () => {
    drawnScreens.delete(componentId);
    leave();
  };
};

/** Settles once no screen is drawn any more that was closed, its way out included. */
export const whenGone = async (): Promise<void> => {
  const open = new Set(screensOf(state).map((screen) => screen.componentId));
  await Promise.all([...drawnScreens].map(([componentId, gone]) => open.has(componentId) || gone));
};
