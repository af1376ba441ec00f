/** Makes a thing once for each key and hands out the same one from then on. */
export const memoizeByKey = <Thing>(make: (key: string) => Thing): ((key: string) => Thing) => {
  const kept = new Map<string, Thing>();
  return (key) => {
    const thing = kept.get(key) ?? make(key);
    kept.set(key, thing);
    return thing;
  };
};
