/**
 * What was ordered, and what tells it from another one of its name: a second bag from the first, a seat from the next, and
 * who flies from a namesake.
 */
export const markThing = (name: string, sign: string | number): string => `${name}#${sign}`;

export const nameOfThing = (thing: string): string => thing.split('#')[0]!;
export const signOfThing = (thing: string): string | undefined => thing.split('#')[1];
