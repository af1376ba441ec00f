const pending = new Map<string, Promise<unknown>>();

/** Number of requests since the start of the app that may have changed data at the server. */
let changeCount = 0;

/**
 * Call it after each change at the server: pending requests may return outdated data, so new calls
 * must not share them.
 */
export const invalidatePendingRequests = (): void => {
  changeCount += 1;
  pending.clear();
};

export const getChangeCount = (): number => changeCount;

/**
 * Repeats the request until no data has changed at the server while it was pending, so that the
 * result is never outdated.
 */
export const fetchLatest = async <Result>(
  read: () => Promise<Result>,
  getCount = getChangeCount,
): Promise<Result> => {
  const countBefore = getCount();
  const result = await read();
  return getCount() === countBefore ? result : fetchLatest(read, getCount);
};

const toText = (key: Readonly<Record<string, unknown>>) =>
  JSON.stringify(Object.entries(key).sort(([first], [second]) => (first < second ? -1 : 1)));

/** Parallel calls with an equal key share one request and its result. */
export function promiseCallDebounce<Result>(
  key: Readonly<Record<string, unknown>>,
  call: () => Promise<Result>,
): Promise<Result> {
  const keyText = toText(key);
  const pendingRequest = pending.get(keyText) as Promise<Result> | undefined;
  if (pendingRequest) return pendingRequest;

  const request = call().finally(() => {
    if (pending.get(keyText) === request) pending.delete(keyText);
  });
  pending.set(keyText, request);
  return request;
}
