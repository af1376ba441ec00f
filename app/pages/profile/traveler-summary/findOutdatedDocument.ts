import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { createPersonMatcher } from '#/models/person/findProfilePassenger';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getHasLegTakenOfOrFlown } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

interface FlightDocument {
  number: string;
  leg: BookedLegUIModel;
}

/** Returns the number of a passport or visa that the profile has replaced. */
const findReplacedNumber = (
  { travelDocument, visaInfo }: BookedTraveler,
  { passports, visas }: UserProfilePassengerUIModel,
): string | undefined => {
  const isReplaced = (number: string, saved: readonly (string | undefined)[]) =>
    saved.length > 0 && !saved.includes(number);
  const { documentNumber: passport } = travelDocument;
  const visa = visaInfo?.number;
  if (
    passport &&
    isReplaced(
      passport,
      passports.items.map(({ number }) => number),
    )
  )
    return passport;
  return visa &&
    isReplaced(
      visa,
      visas.items.map(({ visaNumber }) => visaNumber),
    )
    ? visa
    : undefined;
};

/**
 * Returns a document with which the person has checked in for a coming flight, and which is no
 * longer in the profile.
 */
export const findOutdatedDocument = (
  trips: readonly PNRUIModel[],
  person: UserProfilePassengerUIModel,
): FlightDocument | undefined => {
  const isPerson = createPersonMatcher(person);
  for (const pnr of trips) {
    for (const leg of pnr.getAllLegs().filter((each) => !getHasLegTakenOfOrFlown(each))) {
      for (const traveler of pnr.getCartForLeg(leg.legCode)?.getAllTravelers() ?? []) {
        const number =
          traveler.checkinStatus && isPerson(traveler) && findReplacedNumber(traveler, person);
        if (number) return { number, leg };
      }
    }
  }
  return undefined;
};
