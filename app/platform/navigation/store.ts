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

const drawnScreens = new Set<string>();
const waiting = new Map<string, (() => void)[]>();

/** Notes that a screen is drawn, and answers what to call when it is gone. */
export const markDrawn = (componentId: string): (() => void) => {
  drawnScreens.add(componentId);
  return () => {
    drawnScreens.delete(componentId);
    for (const resolve of waiting.get(componentId) ?? []) resolve();
    waiting.delete(componentId);
  };
};

/** Settles once none of these screens is drawn any more, its way out included. */
export const whenGone = async (componentIds: readonly string[]): Promise<void> => {
  await Promise.all(
    componentIds
      .filter((componentId) => drawnScreens.has(componentId))
      .map(
        (componentId) =>
          new Promise<void>((resolve) => {
            waiting.set(componentId, [...(waiting.get(componentId) ?? []), resolve]);
          }),
      ),
  );
};
