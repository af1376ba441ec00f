import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

export interface Named {
  firstName?: unknown;
  lastName?: unknown;
}

/** Tickets are written without accents and in capitals. */
export const fold = (name: unknown = ''): string =>
  String(name).normalize('NFD').replace(/\p{M}/gu, '').trim().toLowerCase();

const isSamePerson = (one: Named, other: Named): boolean =>
  fold(one.firstName) === fold(other.firstName) &&
  (!one.lastName || !other.lastName || fold(one.lastName) === fold(other.lastName));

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
  const found = listKnownPeople(profile).filter(
    (person) => person.firstName && isSamePerson(person, traveler),
  );
  return found.length === 1 ? found[0] : undefined;
};
