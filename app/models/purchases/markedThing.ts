/** A seat or an extra that was ordered, and what tells it from another one of its kind: a second bag from the first one. */
export const markThing = (name: string, sign: string | number): string => `${name}#${sign}`;

export const nameOfThing = (thing: string): string => thing.split('#')[0]!;
