import { Navigation } from '#/platform/navigation';

import { workFor } from './busyScreens';

// Which screens are going on with a flow. The guide of the next page may have to load or save first.

/** A wait longer than this, in milliseconds, is shown. */
const SHORT_WAIT = 300;

/** Which screens are going on, each with the one that the person looks at meanwhile. */
const advancing = new Map<string, string | undefined>();

const stay = (componentId: string) => advancing.set(componentId, Navigation.getTopScreenId());

/** Closes something on the way, after which the person is still there. */
export const closeOnTheWay = async (componentId: string, close: () => Promise<void>) => {
  await close();
  stay(componentId);
};

/** Whether the person has gone elsewhere since the screen began to go on. */
export const hasGoneElsewhere = (componentId: string): boolean =>
  advancing.get(componentId) !== Navigation.getTopScreenId();

/** Runs `advance`, unless the screen is on its way already, or gone. */
export const advanceOnce = async (
  componentId: string,
  advance: () => Promise<void>,
): Promise<void> => {
  if (advancing.has(componentId) || !Navigation.isOpen(componentId)) return;
  stay(componentId);
  try {
    await workFor(componentId, SHORT_WAIT, advance);
  } finally {
    advancing.delete(componentId);
  }
};
