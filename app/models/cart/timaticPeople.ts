import type { BookedTraveler } from './BookedTraveler';
import { TIMATIC_CONSTANTS } from './timaticConstants';

// The check of travel documents looks at a traveller and at the infant on the lap apart.

interface Person {
  name: string;
  status?: string | null;
  hasToFill: boolean;
}

const listPeople = (travelers: Iterable<BookedTraveler>): Person[] =>
  [...travelers].flatMap((traveler) => [
    {
      name: [traveler.firstName, traveler.lastName].filter(Boolean).join(' '),
      status: traveler.timaticInfo?.status,
      hasToFill: traveler.shouldFillTimaticInfo,
    },
    ...(traveler.hasInfant
      ? [
          {
            name: traveler.getInfantName(),
            status: traveler.infantTimaticInfo?.status,
            hasToFill: traveler.shouldFillInfantTimaticInfo,
          },
        ]
      : []),
  ]);

const isRefused = ({ status }: Person): boolean =>
  Boolean(status) && status !== TIMATIC_CONSTANTS.STATUS_OK_TO_BOARD;

const createNameList =
  (fits: (person: Person) => boolean) =>
  (travelers: Iterable<BookedTraveler>): string[] =>
    listPeople(travelers)
      .filter(fits)
      .map(({ name }) => name);

/** Who may not board with these documents. */
export const getTimaticNotOKPassengers = createNameList(isRefused);
/** Who may, or has not been checked yet. */
export const getTimaticOkPassengers = createNameList((person) => !isRefused(person));
/** Who has to tell more for the check. */
export const getTimaticRequiredPassengers = createNameList(({ hasToFill }) => hasToFill);
