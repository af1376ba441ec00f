import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { isSameName } from '#/models/trips/accentFolding';

export interface Named {
  firstName?: string | null;
  lastName?: string | null;
}

/** Whether both are called the same, however they are spelt. A name that is not known fits any. */
export const haveSameNames = (one: Named, other: Named): boolean =>
  isSameName(one.firstName, other.firstName) && isSameName(one.lastName, other.lastName);

const isSamePerson = (one: Named, other: Named): boolean =>
  Boolean(one.firstName && other.firstName) && haveSameNames(one, other);

/** The member, and those with whom the member travels. */
export const listKnownPeople = (
  profile: UserProfileUIModel | null | undefined,
): UserProfilePassengerUIModel[] =>
  profile ? [profile.passengerData, ...profile.travelers.items] : [];

/** Who of the member's people this traveller is. Nobody, when two of them could be meant. */
export const findKnownPerson = (
  profile: UserProfileUIModel | null | undefined,
  traveler: Named,
): UserProfilePassengerUIModel | undefined => {
  const found = listKnownPeople(profile).filter((person) => isSamePerson(person, traveler));
  return found.length === 1 ? found[0] : undefined;
};
