import { withTimeout } from '#/platform/withTimeout';

import { type Failure, isFailure } from './asyncActions';

/** Nobody waits longer than this, in milliseconds, for what they can go on without. */
export const OPTIONAL_REQUEST_TIMEOUT_MS = 4000;

/** The answer to a request that a step can do without. There is none when it fails or takes long. */
export const tryWithTimeout = async <Result>(
  request: Promise<Result | Failure>,
): Promise<Result | undefined> => {
  const answer = await withTimeout(request, OPTIONAL_REQUEST_TIMEOUT_MS).catch(() => undefined);
  return isFailure(answer) ? undefined : answer;
};
