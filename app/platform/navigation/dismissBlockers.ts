import { getState } from './store';

/**
 * Why a window stays when something below it is to be seen: a person has begun something in it, is paying there, or has
 * to answer it first.
 */
export type DismissBlocker = 'begun' | 'paying' | 'due';

const holds = new Set<{ screenId: string; hold: DismissBlocker }>();

/** Holds the window of a screen, and answers what ends that. */
export const blockDismiss = (screenId: string, hold: DismissBlocker): (() => void) => {
  const held = { screenId, hold };
  holds.add(held);
  return () => void holds.delete(held);
};

/** What holds the windows that are open; nothing where all of them may close. */
export const getDismissBlocker = (): DismissBlocker | undefined => {
  const screens = getState().modals.flatMap((modal) => modal.screens);
  const found = [...holds]
    .filter(({ screenId }) => screens.some(({ componentId }) => componentId === screenId))
    .map(({ hold }) => hold);
  return (['due', 'paying'] as const).find((hold) => found.includes(hold)) ?? found[0];
};
