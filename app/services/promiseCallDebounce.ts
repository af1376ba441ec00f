const pending = new Map<string, Promise<unknown>>();

/** How often the airline has changed something since the app was opened. */
let changeCount = 0;

/** The airline has changed something: what is on its way may tell how it was before, so nobody joins it any more. */
export const invalidatePendingRequests = (): void => {
  changeCount += 1;
  pending.clear();
};

export const getChangeCount = (): number => changeCount;

/** Asks, and once more where the airline has changed something before its answer came: nobody is told how it was. */
export const fetchLatest = async <Answer>(
  read: () => Promise<Answer>,
  count = getChangeCount,
): Promise<Answer> => {
  const before = count();
  const answer = await read();
  return count() === before ? answer : fetchLatest(read, count);
};

const toText = (key: Readonly<Record<string, unknown>>) =>
  JSON.stringify(Object.entries(key).sort(([first], [second]) => (first < second ? -1 : 1)));

/** Lets calls with an equal key that overlap share one request and its outcome. */
export function promiseCallDebounce<Answer>(
  key: Readonly<Record<string, unknown>>,
  call: () => Promise<Answer>,
): Promise<Answer> {
  const name = toText(key);
  const shared = pending.get(name) as Promise<Answer> | undefined;
  if (shared) return shared;

  const request = call().finally(() => {
    if (pending.get(name) === request) pending.delete(name);
  });
  pending.set(name, request);
  return request;
}
