const LONGEST_WAIT = 1000;

/** Settles when nothing is being drawn and no touch is being answered, or after a second at the latest. */
export const whenIdle = (): Promise<void> =>
  new Promise((resolve) => {
    // Safari cannot tell when it is idle.
    if (typeof requestIdleCallback === 'undefined') setTimeout(resolve, LONGEST_WAIT / 5);
    else requestIdleCallback(() => resolve(), { timeout: LONGEST_WAIT });
  });
