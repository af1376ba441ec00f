/** The models of a plain list, in its order. Anything but a list gives none. */
export const toItems = <Entry, Model>(
  list: readonly Entry[] | null | undefined,
  build: (entry: Entry) => Model,
): readonly Model[] => (Array.isArray(list) ? list.map((entry: Entry) => build(entry)) : []);
