/** Returns the same array if all items pass, so that it does not count as a change. */
export const filterStable = <Item>(list: Item[], predicate: (item: Item) => boolean): Item[] =>
  list.every(predicate) ? list : list.filter(predicate);
