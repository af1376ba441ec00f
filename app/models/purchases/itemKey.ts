/**
 * Something that was ordered, as the device keeps it: "Ana Ruiz 0CD MEX_CUN#2" is her second bag. Behind the # stands what
 * tells it from another one of its name: a number, a seat, or the birthday of who flies.
 */
export const createItemKey = (name: string, sign: string | number): string => `${name}#${sign}`;

export const getItemName = (thing: string): string => thing.split('#')[0]!;
export const getItemSuffix = (thing: string): string | undefined => thing.split('#')[1];
