import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import { createPersonMatcher, type Person } from '#/models/person/findProfilePassenger';
import { toMemberNumber } from '#/models/profile/toMemberNumber';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import type { PNRUIModel } from './PNRUIModel';

type Member = Pick<UserProfileUIModel, 'ffNumber' | 'myTrips' | 'passengerData'>;

/** A ticket has all names of somebody, and a profile seldom does: by the birthday they are the same. */
const hasSameDateOfBirth =
  (person: Person) =>
  (traveler: Person): boolean =>
    Boolean(person.dateOfBirth) &&
    traveler.dateOfBirth === person.dateOfBirth &&
    canBeSamePerson(traveler, person);

/** Whether a member travels on a trip: somebody there has their number, or is called as they are. */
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

/** Whether a trip is on the list that has come with the member's profile. */
export const isOnMemberTripList = (
  { pnrCode }: Pick<PNRUIModel, 'pnrCode'>,
  member: Member,
): boolean => member.myTrips.getAllPNR().some((trip) => trip.pnrCode === pnrCode);

/**
 * Whether a trip is of another member than the one who signs in. They may fly together: then it is of both. Whoever signs
 * in while they buy something for the trip `inHand` goes on with that one.
 */
export const isTripOwnedByAnotherMember = (
  trip: Pick<PNRUIModel, 'owner' | 'pnrCode' | 'carts'>,
  member?: Member | null,
  inHand?: string,
): boolean =>
  trip.owner !== undefined &&
  trip.pnrCode !== inHand &&
  trip.owner !== member?.ffNumber?.toString() &&
  !(member && (isOnMemberTripList(trip, member) || isTravelingOn(trip, member)));
