/** The items that fit; the list itself when all do, so that nobody takes it for a change. */
export const filterStable = <Item>(list: Item[], fits: (item: Item) => boolean): Item[] =>
  list.every(fits) ? list : list.filter(fits);
