import { nextConnection } from '#/platform/network/nextConnection';

import { recordNonFatalError } from './recordNonFatalError';

const FIRST_PAUSE = 15_000;
const LONGEST_PAUSE = 30 * 60_000;

/** What fails, or answers `false`, is not done. */
type Work = () => Promise<boolean | void>;

const isDone = async (work: Work): Promise<boolean> => {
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
export const keepTrying = async (work: Work, atMost = () => LONGEST_PAUSE): Promise<void> => {
  let pause = FIRST_PAUSE;
  while (!(await isDone(work))) {
    const hasNewConnection = await nextConnection(Math.min(pause, atMost()));
    pause = hasNewConnection ? FIRST_PAUSE : Math.min(pause * 2, LONGEST_PAUSE);
  }
};
