/**
 * Runs `create` once per key, or again while it returns null or undefined.
 */
export const memoizeByKey = <Value>(create: (key: string) => Value): ((key: string) => Value) => {
  const cache = new Map<string, Value>();
  return (key) => {
    const value = cache.get(key) ?? create(key);
    cache.set(key, value);
    return value;
  };
};
