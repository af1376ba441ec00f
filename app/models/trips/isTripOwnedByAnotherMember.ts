import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import { createPersonMatcher, type Person } from '#/models/person/findProfilePassenger';
import { toMemberNumber } from '#/models/profile/toMemberNumber';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import type { PNRUIModel } from './PNRUIModel';

type Member = Pick<UserProfileUIModel, 'ffNumber' | 'myTrips' | 'passengerData'>;

/**
 * A ticket has all names of a person, but a profile often only some of them. Partly different names
 * therefore match if the date of birth is the same.
 */
const hasSameDateOfBirth =
  (person: Person) =>
  (traveler: Person): boolean =>
    Boolean(person.dateOfBirth) &&
    traveler.dateOfBirth === person.dateOfBirth &&
    canBeSamePerson(traveler, person);

export const isTravelingOn = (
  { carts }: Pick<PNRUIModel, 'carts'>,
  { ffNumber, passengerData }: Member,
): boolean => {
  const number = ffNumber && toMemberNumber(ffNumber);
  return carts
    .getAllCarts()
    .flatMap((cart) => cart.getAllTravelers().toArray())
    .some(
      (traveler) =>
        createPersonMatcher(passengerData)(traveler) ||
        hasSameDateOfBirth(passengerData)(traveler) ||
        toMemberNumber(traveler.frequentFlyerNumber ?? '') === number,
    );
};

export const isOnMemberTripList = (
  { pnrCode }: Pick<PNRUIModel, 'pnrCode'>,
  member: Member,
): boolean => member.myTrips.getAllPNR().some((trip) => trip.pnrCode === pnrCode);

/**
 * A trip that both members take belongs to both. So does the trip for which the user was buying
 * something when they signed in: `purchasePnrCode`.
 */
export const isTripOwnedByAnotherMember = (
  trip: Pick<PNRUIModel, 'owner' | 'pnrCode' | 'carts'>,
  member?: Member | null,
  purchasePnrCode?: string,
): boolean =>
  trip.owner !== undefined &&
  trip.pnrCode !== purchasePnrCode &&
  trip.owner !== member?.ffNumber?.toString() &&
  !(member && (isOnMemberTripList(trip, member) || isTravelingOn(trip, member)));
