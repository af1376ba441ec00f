import { Navigation } from '#/platform/navigation';

import { runBusyTask } from './busyScreens';

// Screens from which a flow is advancing. That takes time if the guide of the next page has to load
// or save data.

const BUSY_DELAY_MS = 300;

/** Ids of the advancing screens, each with the id of the screen that was on top when it began. */
const advancing = new Map<string, string | undefined>();

const rememberTopScreen = (componentId: string) =>
  advancing.set(componentId, Navigation.getTopScreenId());

/** Closes a modal while the flow advances. That does not count as leaving the screen. */
export const closeWhileAdvancing = async (componentId: string, close: () => Promise<void>) => {
  await close();
  rememberTopScreen(componentId);
};

export const hasLeftScreen = (componentId: string): boolean =>
  advancing.get(componentId) !== Navigation.getTopScreenId();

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
