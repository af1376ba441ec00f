const pending = new Map<string, Promise<unknown>>();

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

  const request = call().finally(() => pending.delete(name));
  pending.set(name, request);
  return request;
}
