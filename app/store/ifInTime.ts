import { withTimeLimit } from '#/platform/time-limit';

import { type Failure, isFailure } from './asyncActions';

/** Nobody waits longer than this, in milliseconds, for what they can go on without. */
export const LONGEST_WAIT_FOR_OPTIONAL = 4000;

/** The answer to a request that a step can do without. There is none when it fails or takes long. */
export const ifInTime = async <Answer>(
  request: Promise<Answer | Failure>,
): Promise<Answer | undefined> => {
  const answer = await withTimeLimit(request, LONGEST_WAIT_FOR_OPTIONAL).catch(() => undefined);
  return isFailure(answer) ? undefined : answer;
};
