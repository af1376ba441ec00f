export const omit = (record: object, names: readonly PropertyKey[]) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name)));
