export const isNotEmptyArray = <Item>(
  value: readonly Item[] | null | undefined,
): value is readonly [Item, ...Item[]] => Array.isArray(value) && value.length > 0;
