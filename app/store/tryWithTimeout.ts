import { withTimeout } from '#/platform/withTimeout';

import { type Failure, isFailure } from './asyncActions';

export const OPTIONAL_REQUEST_TIMEOUT_MS = 4000;

export const tryWithTimeout = async <Result>(
  request: Promise<Result | Failure>,
): Promise<Result | undefined> => {
  const result = await withTimeout(request, OPTIONAL_REQUEST_TIMEOUT_MS).catch(() => undefined);
  return isFailure(result) ? undefined : result;
};
