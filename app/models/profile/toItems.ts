export const toItems = <Entry, Model>(
  list: readonly Entry[] | null | undefined,
  build: (entry: Entry) => Model,
): readonly Model[] => (Array.isArray(list) ? list.map((entry: Entry) => build(entry)) : []);
