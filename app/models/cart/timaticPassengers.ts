import type { BookedTraveler } from './BookedTraveler';
import { isTimaticActionRequired } from './timaticUpdates';

// Timatic checks the travel documents of an adult and of the lap infant separately.

interface TimaticPassenger {
  name: string;
  isActionRequired: boolean;
  mustFillForm: boolean;
}

const getPassengers = (travelers: Iterable<BookedTraveler>): TimaticPassenger[] =>
  [...travelers].flatMap((traveler) => {
    // If documents must be shown at the check-in desk, this applies to the infant, too.
    const mustShowDocuments = traveler.ineligibleReasons.includes('DOCUMENTS');
    return [
      {
        name: [traveler.firstName, traveler.lastName].filter(Boolean).join(' '),
        isActionRequired: mustShowDocuments || isTimaticActionRequired(traveler.timaticInfo),
        mustFillForm: traveler.shouldFillTimaticInfo,
      },
      ...(traveler.hasInfant
        ? [
            {
              name: traveler.getInfantName(),
              isActionRequired:
                mustShowDocuments || isTimaticActionRequired(traveler.infantTimaticInfo),
              mustFillForm: traveler.shouldFillInfantTimaticInfo,
            },
          ]
        : []),
    ];
  });

const createNameList =
  (matches: (person: TimaticPassenger) => boolean) =>
  (travelers: Iterable<BookedTraveler>): string[] =>
    getPassengers(travelers)
      .filter(matches)
      .map(({ name }) => name);

export const getTimaticNotOKPassengers = createNameList(({ isActionRequired }) => isActionRequired);
export const getTimaticOkPassengers = createNameList(({ isActionRequired }) => !isActionRequired);
export const getTimaticRequiredPassengers = createNameList(({ mustFillForm }) => mustFillForm);
