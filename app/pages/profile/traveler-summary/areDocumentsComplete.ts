import type { DocumentKind } from '../shared/profileSections';
import { isSectionComplete } from '../shared/travelerValidation';
import type { TravelerContextValue } from './TravelerContext';

type Traveler = Pick<TravelerContextValue, 'person' | 'values' | 'errors'>;

const countCompleteDocuments = (kind: DocumentKind, { values, errors }: Traveler): number =>
  [`${kind}`, `${kind}2`].filter((section) =>
    isSectionComplete(section as DocumentKind, values, errors),
  ).length;

export const areDocumentsComplete = (kind: DocumentKind, traveler: Traveler): boolean => {
  const count = Math.min(traveler.person[`${kind}s`].items.length, 2);
  return count > 0 && countCompleteDocuments(kind, traveler) >= count;
};

export const areAllDocumentsComplete = (traveler: Traveler): boolean => {
  const { passports, visas } = traveler.person;
  if (passports.items.length && visas.items.length) {
    return areDocumentsComplete('passport', traveler) && areDocumentsComplete('visa', traveler);
  }
  return (
    countCompleteDocuments('passport', traveler) === 2 ||
    countCompleteDocuments('visa', traveler) === 2
  );
};
