import { withTimeout } from '#/platform/withTimeout';

const IDLE_TIMEOUT_MS = 1000;
const STARTUP_TIMEOUT_MS = 30_000;
const STARTUP_REST_MS = 5000;

let start: Promise<unknown> = Promise.resolve();

/** Until its first screen stands, the start needs every moment itself: no other is idle. */
export const deferIdleUntil = (firstScreen: Promise<unknown>): void => {
  // What waits for it is done later then, but not left out.
  start = withTimeout(firstScreen, STARTUP_TIMEOUT_MS).catch(() => undefined);
};

/** Settles when nothing is being drawn and no touch is being answered, or after a second at the latest. */
export const waitForIdle = async (): Promise<void> => {
  await start;
  await new Promise<void>((resolve) => {
    // Safari cannot tell when it is idle.
    if (typeof requestIdleCallback === 'undefined') setTimeout(resolve, IDLE_TIMEOUT_MS / 5);
    else requestIdleCallback(() => resolve(), { timeout: IDLE_TIMEOUT_MS });
  });
};

/**
 * Settles in an idle moment some time after the start. What only spares somebody a wait later on shall not cost
 * those who open the app for one look a wait now.
 */
export const waitForIdleAfterStartup = async (): Promise<void> => {
  await start;
  await new Promise((resolve) => setTimeout(resolve, STARTUP_REST_MS));
  await waitForIdle();
};

/**
 * Settles once what has just been changed is to be seen, so that the answer to a touch does not wait for the
 * work behind it.
 */
export const waitForPaint = (): Promise<void> =>
  new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    // No pictures are drawn of what nobody sees.
    setTimeout(resolve, 100);
  });
