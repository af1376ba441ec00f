import { withTimeLimit } from '#/platform/time-limit';

const LONGEST_WAIT = 1000;
const LONGEST_START = 30_000;
const REST = 5000;

let start: Promise<unknown> = Promise.resolve();

/** Until its first screen stands, the start needs every moment itself: no other is idle. */
export const keepFree = (firstScreen: Promise<unknown>): void => {
  // What waits for it is done later then, but not left out.
  start = withTimeLimit(firstScreen, LONGEST_START).catch(() => undefined);
};

/** Settles when nothing is being drawn and no touch is being answered, or after a second at the latest. */
export const whenIdle = async (): Promise<void> => {
  await start;
  await new Promise<void>((resolve) => {
    // Safari cannot tell when it is idle.
    if (typeof requestIdleCallback === 'undefined') setTimeout(resolve, LONGEST_WAIT / 5);
    else requestIdleCallback(() => resolve(), { timeout: LONGEST_WAIT });
  });
};

/**
 * Settles in an idle moment some time after the start. What only spares somebody a wait later on shall not cost
 * those who open the app for one look a wait now.
 */
export const whenAtRest = async (): Promise<void> => {
  await start;
  await new Promise((resolve) => setTimeout(resolve, REST));
  await whenIdle();
};

/**
 * Settles once what has just been changed is to be seen, so that the answer to a touch does not wait for the
 * work behind it.
 */
export const whenDrawn = (): Promise<void> =>
  new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    // No pictures are drawn of what nobody sees.
    setTimeout(resolve, 100);
  });
