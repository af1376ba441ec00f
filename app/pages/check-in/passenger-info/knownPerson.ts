import type { FormValues } from '#/models/forms/valuePath';
import { toKnownValues } from '#/models/person/knownValues';
import type { PersonField } from '#/models/person/PersonValues';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

interface Named {
  firstName?: unknown;
  lastName?: unknown;
}

/** Tickets are written without accents and in capitals. */
const fold = (name: unknown = ''): string =>
  String(name).normalize('NFD').replace(/\p{M}/gu, '').trim().toLowerCase();

const isSamePerson = (one: Named, other: Named): boolean =>
  fold(one.firstName) === fold(other.firstName) &&
  (!one.lastName || !other.lastName || fold(one.lastName) === fold(other.lastName));

const shareWord = (one: unknown, other: unknown): boolean => {
  const words = fold(other).split(/\s+/);
  return (
    !one ||
    !other ||
    fold(one)
      .split(/\s+/)
      .some((word) => words.includes(word))
  );
};

/** Whether both names can be of one person: tickets and profiles seldom hold all of somebody's names. */
const canBeSamePerson = (one: Named, other: Named): boolean =>
  shareWord(one.firstName, other.firstName) && shareWord(one.lastName, other.lastName);

/** What one person can lend another: how to reach them, and whom to call. */
const isLent = (field: string): boolean => /^(email|phone|emergencyContact)/.test(field);

/** What the details of a known person tell of a traveller, who may be somebody else. */
export const chooseValuesFor = (traveler: Named, owner: Named, values: FormValues): FormValues =>
  canBeSamePerson(traveler, owner)
    ? values
    : Object.fromEntries(Object.entries(values).filter(([field]) => isLent(field)));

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

/** A passport as the form asks it; an empty one where there is none. Most people live where they are from. */
export const toPassport = (passport: PassportRecord = {}): FormValues => ({
  passportNumber: passport.number ?? '',
  passportIssuer: passport.issuingCountry ?? '',
  passportExpiry: passport.expirationDate ?? '',
  passportNationality: passport.nationality ?? '',
  passportResidence: passport.countryOfResidence || passport.nationality || '',
});

/** What the form asks, of all that is known of somebody. The ticket has the name. */
const ASKED = [
  'gender',
  'dateOfBirth',
  'email',
  'phone',
  'ktn',
  'redressNumber',
  'frequentFlyerProgram',
  'frequentFlyerNumber',
  'emergencyContactFirstName',
  'emergencyContactLastName',
  'emergencyContactRelationship',
  'emergencyContactPhoneNumber',
  'specialServiceAvailable',
] as const satisfies readonly PersonField[];

/** What the profile knows of a person, as the form asks it. */
export const toTravelerValues = (person: UserProfilePassengerUIModel): FormValues => {
  const known = toKnownValues(person);
  return {
    ...Object.fromEntries(ASKED.map((field) => [field, known[field]])),
    ...toPassport(person.passports.items[0]),
  };
};

/**
 * What a guest has noted in the settings. They name a programme before anybody has its number; check-in asks for
 * both or none.
 */
export const toOwnValues = ({ frequentFlyerProgram, ...details }: FormValues): FormValues =>
  details.frequentFlyerNumber ? { ...details, frequentFlyerProgram } : details;
