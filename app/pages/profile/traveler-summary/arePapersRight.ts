import type { PaperKind } from '../shared/travelerParts';
import { isPartRight } from '../shared/travelerValidation';
import type { TravelerOfPage } from './TravelerContext';

type Traveler = Pick<TravelerOfPage, 'person' | 'values' | 'errors'>;

const countRight = (kind: PaperKind, { values, errors }: Traveler): number =>
  [`${kind}`, `${kind}2`].filter((part) => isPartRight(part as PaperKind, values, errors)).length;

/** Whether a traveller has papers of a kind, all of them good. */
export const arePapersRight = (kind: PaperKind, traveler: Traveler): boolean => {
  const count = Math.min(traveler.person[`${kind}s`].items.length, 2);
  return count > 0 && countRight(kind, traveler) >= count;
};

/** Whether a traveller is ready for any border: with good papers of both kinds, or two of one. */
export const areAllPapersRight = (traveler: Traveler): boolean => {
  const { passports, visas } = traveler.person;
  if (passports.items.length && visas.items.length) {
    return arePapersRight('passport', traveler) && arePapersRight('visa', traveler);
  }
  return countRight('passport', traveler) === 2 || countRight('visa', traveler) === 2;
};
