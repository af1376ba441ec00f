import { foldName } from '#/models/trips/accentFolding';

import type { PersonName } from './findProfilePassenger';

const haveCommonWord = (first?: string | null, second?: string | null): boolean => {
  if (!first || !second) return true;
  const words = foldName(second).split(' ');
  return foldName(first)
    .split(' ')
    .some((word) => words.includes(word));
};

/** Tickets and profiles rarely contain all names of a person. */
export const canBeSamePerson = (first: PersonName, second: PersonName): boolean =>
  haveCommonWord(first.firstName, second.firstName) &&
  haveCommonWord(first.lastName, second.lastName);
