import { foldName } from '#/models/trips/accentFolding';

import type { PersonName } from './findProfilePassenger';

const shareWord = (one?: string | null, other?: string | null): boolean => {
  if (!one || !other) return true;
  const words = foldName(other).split(' ');
  return foldName(one)
    .split(' ')
    .some((word) => words.includes(word));
};

/**
 * True if both names can belong to the same person. Tickets and profiles rarely contain all names
 * of a person.
 */
export const canBeSamePerson = (one: PersonName, other: PersonName): boolean =>
  shareWord(one.firstName, other.firstName) && shareWord(one.lastName, other.lastName);
