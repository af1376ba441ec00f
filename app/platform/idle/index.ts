import { withTimeout } from '#/platform/withTimeout';

const IDLE_TIMEOUT_MS = 1000;
const STARTUP_TIMEOUT_MS = 30_000;
const STARTUP_REST_MS = 5000;

let startup: Promise<unknown> = Promise.resolve();

export const deferIdleUntil = (firstScreen: Promise<unknown>): void => {
  startup = withTimeout(firstScreen, STARTUP_TIMEOUT_MS).catch(() => undefined);
};

export const waitForIdle = async (): Promise<void> => {
  await startup;
  await new Promise<void>((resolve) => {
    // Safari has no `requestIdleCallback`.
    if (typeof requestIdleCallback === 'undefined') setTimeout(resolve, IDLE_TIMEOUT_MS / 5);
    else requestIdleCallback(() => resolve(), { timeout: IDLE_TIMEOUT_MS });
  });
};

/**
 * Use this for preloading that only saves time later: a user who opens the app for a quick look
 * must not wait for it.
 */
export const waitForIdleAfterStartup = async (): Promise<void> => {
  await startup;
  await new Promise((resolve) => setTimeout(resolve, STARTUP_REST_MS));
  await waitForIdle();
};

/**
 * Resolves after the next paint. Wait for it before slow work, so that the response to a touch
 * appears at once.
 */
export const waitForPaint = (): Promise<void> =>
  new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    setTimeout(resolve, 100);
  });
