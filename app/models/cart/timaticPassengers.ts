import type { BookedTraveler } from './BookedTraveler';
import { isTimaticActionRequired } from './timaticUpdates';

// The check of travel documents looks at a traveller and at the infant on the lap apart.

interface TimaticPassenger {
  name: string;
  isRefused: boolean;
  mustFillForm: boolean;
}

const getPassengers = (travelers: Iterable<BookedTraveler>): TimaticPassenger[] =>
  [...travelers].flatMap((traveler) => {
    // The counter gives both their passes.
    const isAwaited = traveler.ineligibleReasons.includes('DOCUMENTS');
    return [
      {
        name: [traveler.firstName, traveler.lastName].filter(Boolean).join(' '),
        isRefused: isAwaited || isTimaticActionRequired(traveler.timaticInfo),
        mustFillForm: traveler.shouldFillTimaticInfo,
      },
      ...(traveler.hasInfant
        ? [
            {
              name: traveler.getInfantName(),
              isRefused: isAwaited || isTimaticActionRequired(traveler.infantTimaticInfo),
              mustFillForm: traveler.shouldFillInfantTimaticInfo,
            },
          ]
        : []),
    ];
  });

const createNameList =
  (fits: (person: TimaticPassenger) => boolean) =>
  (travelers: Iterable<BookedTraveler>): string[] =>
    getPassengers(travelers)
      .filter(fits)
      .map(({ name }) => name);

/** Who may not board with these documents. */
export const getTimaticNotOKPassengers = createNameList(({ isRefused }) => isRefused);
/** Who may, or has not been checked yet. */
export const getTimaticOkPassengers = createNameList(({ isRefused }) => !isRefused);
/** Who has to tell more for the check. */
export const getTimaticRequiredPassengers = createNameList(({ mustFillForm }) => mustFillForm);
