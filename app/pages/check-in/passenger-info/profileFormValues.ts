import { toDate } from '#/config/dates';
import { STORED_DATE_FORMAT } from '#/models/forms/dateText';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import type { FormRecord } from '#/models/forms/formRecord';
import type { FormValues } from '#/models/forms/valuePath';
import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import type { PersonName } from '#/models/person/findProfilePassenger';
import { toPersonValues } from '#/models/person/profileFields';
import { getCheckInDocuments } from '#/models/person/getCheckInDocuments';
import type { PersonField, PersonValues } from '#/models/person/PersonValues';
import { PLAIN_DETAILS } from '#/models/person/plainDetails';
import { isShareable, getFieldGroup } from '#/models/person/fieldGroups';
import type { PassportRecord } from '#/models/profile/travelerDetails';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

/** What the details of a known person tell of a traveller, who may be somebody else. */
export const pickShareableValues = (
  traveler: PersonName,
  owner: PersonName,
  values: FormValues,
): FormValues =>
  canBeSamePerson(traveler, owner)
    ? values
    : Object.fromEntries(Object.entries(values).filter(([field]) => isShareable(field)));

/** A passport as the form asks it; an empty one where there is none. Most people live where they are from. */
export const toPassportValues = (passport: PassportRecord = {}): FormValues => ({
  passportNumber: passport.number ?? '',
  passportIssuer: passport.issuingCountry ?? '',
  passportExpiry: passport.expirationDate ?? '',
  passportNationality: passport.nationality ?? '',
  passportResidence: passport.countryOfResidence || passport.nationality || '',
});

/** Which of the saved passports the form holds, also once its number was typed over. */
export const findSavedPassport = <Passport extends PassportRecord>(
  passports: readonly Passport[],
  { values, initial, notes }: FormRecord,
): Passport | undefined => {
  const former = notes?.formerPassportNumber ?? initial.passportNumber;
  return (
    passports.find(({ number }) => number === values.passportNumber) ??
    passports.find(({ number }) => number === former)
  );
};

/** The passport with which somebody wants to travel: the main one, unless only the other is meant for check-in. */
const getPreferredPassport = ({
  passports,
}: UserProfilePassengerUIModel): PassportRecord | undefined => {
  const choice = getCheckInDocuments(passports.items);
  return choice.find(({ primary }) => primary) ?? choice[0];
};

/** Whoever lands in a country as its citizen needs no visa there. */
const findPassportForCountry = (
  country: string | undefined,
  { passports }: UserProfilePassengerUIModel,
): PassportRecord | undefined => {
  const today = toDate().format(STORED_DATE_FORMAT);
  return passports.items.find(
    ({ nationality, expirationDate = '' }) =>
      country && nationality === country && expirationDate >= today,
  );
};

/** Whether nobody has told where they live: it is taken for the country that they are from. */
export const isResidenceGuessed = (person: UserProfilePassengerUIModel): boolean =>
  !person.countryOfResidence && !getPreferredPassport(person)?.countryOfResidence;

/** What the form asks, of all that is known of somebody. The ticket has the name. */
const PROFILE_FIELDS = [
  ...PLAIN_DETAILS,
  'phone',
  'emergencyContactFirstName',
  'emergencyContactLastName',
  'emergencyContactRelationship',
  'emergencyContactPhoneNumber',
  'specialServiceAvailable',
] as const satisfies readonly PersonField[];

export const PASSPORT_GROUP = getFieldGroup('passportNumber');
const CONTACT = getFieldGroup('emergencyContactLastName');

/** By what the airline knows the member. */
const getMemberNumberValues = ({ ffNumber }: UserProfileUIModel): PersonValues =>
  ffNumber
    ? {
        frequentFlyerProgram: FrequentFlyerProgramCodes.NORVANE,
        frequentFlyerNumber: `${ffNumber}`,
      }
    : {};

interface TravelerContext {
  member?: UserProfileUIModel | null;
  /** Where they land, by its two letters. */
  country?: string;
}

/** What the profile knows of a person, as the form asks it. A member flies with their own number. */
export const toTravelerValues = (
  person: UserProfilePassengerUIModel,
  { member, country }: TravelerContext,
): FormValues => {
  const known: PersonValues = {
    ...toPersonValues(person),
    ...(member?.passengerData === person && getMemberNumberValues(member)),
  };
  const main = getPreferredPassport(person);
  return {
    ...Object.fromEntries(PROFILE_FIELDS.map((field) => [field, known[field]])),
    ...toPassportValues(findPassportForCountry(country, person) ?? main),
    passportResidence: person.countryOfResidence || toPassportValues(main).passportResidence,
  };
};

/**
 * What a guest has noted in the settings, as far as the form asks for it. They name a programme before anybody has its
 * number; check-in asks for both or none.
 */
export const toGuestValues = (
  { frequentFlyerProgram, ...details }: FormValues,
  asked: FormValues,
): FormValues => {
  const asksResidenceOnly = asked.requiredCountryOfResidence && !asked.requiredTravelDocument;
  const isAsked = (field: string): boolean => {
    if (getFieldGroup(field) === CONTACT) return Boolean(asked.requiredEmergencyContact);
    return !asksResidenceOnly || getFieldGroup(field) !== PASSPORT_GROUP;
  };
  return {
    ...Object.fromEntries(Object.entries(details).filter(([field]) => isAsked(field))),
    ...(details.frequentFlyerNumber ? { frequentFlyerProgram } : undefined),
  };
};
