/**
 * The part after the # distinguishes items of the same name: a count, a seat, or the birthday of a
 * traveler. "1 0CD MEX_CUN#2" is the second bag of the traveler with the id 1.
 */
export const createItemKey = (name: string, distinction: string | number): string =>
  `${name}#${distinction}`;

export const getItemName = (key: string): string => key.split('#')[0]!;
export const getItemSuffix = (key: string): string | undefined => key.split('#')[1];
