import { waitForConnection } from '#/platform/network/waitForConnection';

import { recordNonFatalError } from './recordNonFatalError';

const FIRST_DELAY_MS = 15_000;
const MAX_DELAY_MS = 30 * 60_000;

/** What fails, or answers `false`, is not done. */
type Work = () => Promise<boolean | void>;

const runTask = async (work: Work): Promise<boolean> => {
  try {
    return (await work()) !== false;
  } catch (error) {
    recordNonFatalError('To be tried again', error);
    return false;
  }
};

/**
 * Does work until it is done: again with each new connection, and else ever more slowly. No pause is longer than
 * `atMost` says when it begins.
 */
export const retryWithBackoff = async (work: Work, atMost = () => MAX_DELAY_MS): Promise<void> => {
  let pause = FIRST_DELAY_MS;
  while (!(await runTask(work))) {
    const hasNewConnection = await waitForConnection(Math.min(pause, atMost()));
    pause = hasNewConnection ? FIRST_DELAY_MS : Math.min(pause * 2, MAX_DELAY_MS);
  }
};
