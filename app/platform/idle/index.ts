const LONGEST_WAIT = 1000;

/** Settles when nothing is being drawn and no touch is being answered, or after a second at the latest. */
export const whenIdle = (): Promise<void> =>
  new Promise((resolve) => {
    // Safari cannot tell when it is idle.
    if (typeof requestIdleCallback === 'undefined') setTimeout(resolve, LONGEST_WAIT / 5);
    else requestIdleCallback(() => resolve(), { timeout: LONGEST_WAIT });
  });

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
