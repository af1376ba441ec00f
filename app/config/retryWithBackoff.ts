import { waitForConnection } from '#/platform/network/waitForConnection';

import { recordNonFatalError } from './recordNonFatalError';

const FIRST_DELAY_MS = 15_000;
const MAX_DELAY_MS = 30 * 60_000;

type Task = () => Promise<boolean | void>;

const runTask = async (task: Task): Promise<boolean> => {
  try {
    return (await task()) !== false;
  } catch (error) {
    recordNonFatalError('To be tried again', error);
    return false;
  }
};

/**
 * Repeats a task until it succeeds: with each new connection, and otherwise after increasing
 * delays. `getMaxDelay` can limit the next delay.
 */
export const retryWithBackoff = async (
  task: Task,
  getMaxDelay = () => MAX_DELAY_MS,
): Promise<void> => {
  let delay = FIRST_DELAY_MS;
  while (!(await runTask(task))) {
    const hasNewConnection = await waitForConnection(Math.min(delay, getMaxDelay()));
    delay = hasNewConnection ? FIRST_DELAY_MS : Math.min(delay * 2, MAX_DELAY_MS);
  }
};
