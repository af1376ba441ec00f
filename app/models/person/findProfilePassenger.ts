import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { isSameName } from '#/models/trips/accentFolding';

export interface PersonName {
  firstName?: string | null;
  lastName?: string | null;
}

/** Whether both are called the same, however they are spelt. A name that is not known fits any. */
export const haveSameNames = (one: PersonName, other: PersonName): boolean =>
  isSameName(one.firstName, other.firstName) && isSameName(one.lastName, other.lastName);

export interface Person extends PersonName {
  dateOfBirth?: string | null;
}

/**
 * Whether a traveller is this person. Many bookings know no dates of birth, but another one speaks against it: a son
 * may be called as his father is.
 */
export const createPersonMatcher =
  (person: Person) =>
  (traveler: Person): boolean =>
    Boolean(traveler.firstName && person.firstName) &&
    haveSameNames(traveler, person) &&
    (!traveler.dateOfBirth || !person.dateOfBirth || traveler.dateOfBirth === person.dateOfBirth);

/** The member, and those with whom the member travels. */
export const getProfilePassengers = (
  profile: UserProfileUIModel | null | undefined,
): UserProfilePassengerUIModel[] =>
  profile ? [profile.passengerData, ...profile.travelers.items] : [];

/** Who of the member's people this traveller is. Nobody, when two of them could be meant. */
export const findProfilePassenger = (
  profile: UserProfileUIModel | null | undefined,
  traveler: Person,
): UserProfilePassengerUIModel | undefined => {
  const found = getProfilePassengers(profile).filter(createPersonMatcher(traveler));
  return found.length === 1 ? found[0] : undefined;
};
