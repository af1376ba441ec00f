import type { BookedTraveler } from './BookedTraveler';
import { isCheckOpen } from './timaticUpdates';

// The check of travel documents looks at a traveller and at the infant on the lap apart.

interface Person {
  name: string;
  isRefused: boolean;
  hasToFill: boolean;
}

const listPeople = (travelers: Iterable<BookedTraveler>): Person[] =>
  [...travelers].flatMap((traveler) => {
    // The counter gives both their passes.
    const isAwaited = traveler.ineligibleReasons.includes('DOCUMENTS');
    return [
      {
        name: [traveler.firstName, traveler.lastName].filter(Boolean).join(' '),
        isRefused: isAwaited || isCheckOpen(traveler.timaticInfo),
        hasToFill: traveler.shouldFillTimaticInfo,
      },
      ...(traveler.hasInfant
        ? [
            {
              name: traveler.getInfantName(),
              isRefused: isAwaited || isCheckOpen(traveler.infantTimaticInfo),
              hasToFill: traveler.shouldFillInfantTimaticInfo,
            },
          ]
        : []),
    ];
  });

const createNameList =
  (fits: (person: Person) => boolean) =>
  (travelers: Iterable<BookedTraveler>): string[] =>
    listPeople(travelers)
      .filter(fits)
      .map(({ name }) => name);

/** Who may not board with these documents. */
export const getTimaticNotOKPassengers = createNameList(({ isRefused }) => isRefused);
/** Who may, or has not been checked yet. */
export const getTimaticOkPassengers = createNameList(({ isRefused }) => !isRefused);
/** Who has to tell more for the check. */
export const getTimaticRequiredPassengers = createNameList(({ hasToFill }) => hasToFill);
