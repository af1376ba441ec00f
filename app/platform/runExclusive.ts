const lastTasks = new Map<string | null | undefined, Promise<void>>();

/**
 * Runs tasks with the same key one after another. Parallel requests could overtake each other, and
 * the older value would stay.
 */
export const runExclusive = <Result>(
  key: string | null | undefined,
  task: () => Promise<Result>,
): Promise<Result> => {
  const result = (lastTasks.get(key) ?? Promise.resolve()).then(task);
  const noop = () => undefined;
  lastTasks.set(key, result.then(noop, noop));
  return result;
};
