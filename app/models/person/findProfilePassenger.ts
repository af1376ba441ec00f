import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { isSameName } from '#/models/trips/accentFolding';

export interface PersonName {
  firstName?: string | null;
  lastName?: string | null;
}

/** Ignores accents, capitals and extra spaces. A missing name matches any name. */
export const haveSameNames = (first: PersonName, second: PersonName): boolean =>
  isSameName(first.firstName, second.firstName) && isSameName(first.lastName, second.lastName);

export interface Person extends PersonName {
  dateOfBirth?: string | null;
}

/**
 * Many bookings have no date of birth. If both are known, they must be equal, because a father and
 * his son can have the same name.
 */
export const createPersonMatcher =
  (person: Person) =>
  (traveler: Person): boolean =>
    Boolean(traveler.firstName && person.firstName) &&
    haveSameNames(traveler, person) &&
    (!traveler.dateOfBirth || !person.dateOfBirth || traveler.dateOfBirth === person.dateOfBirth);

export const getProfilePassengers = (
  profile: UserProfileUIModel | null | undefined,
): UserProfilePassengerUIModel[] =>
  profile ? [profile.passengerData, ...profile.travelers.items] : [];

export const findProfilePassenger = (
  profile: UserProfileUIModel | null | undefined,
  traveler: Person,
): UserProfilePassengerUIModel | undefined => {
  const matches = getProfilePassengers(profile).filter(createPersonMatcher(traveler));
  return matches.length === 1 ? matches[0] : undefined;
};
