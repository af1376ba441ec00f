import { Navigation } from '#/platform/navigation';

import { runBusyTask } from './busyScreens';

// Which screens are going on with a flow. The guide of the next page may have to load or save first.

/** A wait longer than this, in milliseconds, is shown. */
const BUSY_DELAY_MS = 300;

/** Which screens are going on, each with the one that the person looks at meanwhile. */
const advancing = new Map<string, string | undefined>();

const rememberTopScreen = (componentId: string) =>
  advancing.set(componentId, Navigation.getTopScreenId());

/** Closes something on the way, after which the person is still there. */
export const closeWhileAdvancing = async (componentId: string, close: () => Promise<void>) => {
  await close();
  rememberTopScreen(componentId);
};

/** Whether the person has gone elsewhere since the screen began to go on. */
export const hasLeftScreen = (componentId: string): boolean =>
  advancing.get(componentId) !== Navigation.getTopScreenId();

/** Runs `advance`, unless the screen is on its way already, or gone. */
export const advanceOnce = async (
  componentId: string,
  advance: () => Promise<void>,
): Promise<void> => {
  if (advancing.has(componentId) || !Navigation.isOpen(componentId)) return;
  rememberTopScreen(componentId);
  try {
    await runBusyTask(componentId, BUSY_DELAY_MS, advance);
  } finally {
    advancing.delete(componentId);
  }
};
