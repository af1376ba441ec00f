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

/**
 * Returns the saved values that this traveler may use. If they belong to another person, these are
 * only the contact data.
 */
export const pickShareableValues = (
  traveler: PersonName,
  owner: PersonName,
  values: FormValues,
): FormValues =>
  canBeSamePerson(traveler, owner)
    ? values
    : Object.fromEntries(Object.entries(values).filter(([field]) => isShareable(field)));

/**
 * Returns a passport as form values, or empty values if there is none. The country of residence
 * defaults to the nationality.
 */
export const toPassportValues = (passport: PassportRecord = {}): FormValues => ({
  passportNumber: passport.number ?? '',
  passportIssuer: passport.issuingCountry ?? '',
  passportExpiry: passport.expirationDate ?? '',
  passportNationality: passport.nationality ?? '',
  passportResidence: passport.countryOfResidence || passport.nationality || '',
});

/**
 * Returns the saved passport that the form contains, even if the user has typed another number over
 * it.
 */
export const findSavedPassport = <Passport extends PassportRecord>(
  passports: readonly Passport[],
  { values, initial, notes }: FormRecord,
): Passport | undefined => {
  const previousNumber = notes?.formerPassportNumber ?? initial.passportNumber;
  return (
    passports.find(({ number }) => number === values.passportNumber) ??
    passports.find(({ number }) => number === previousNumber)
  );
};

/**
 * Returns the passport that the person travels with: the primary one, unless only the other one is
 * selected for check-in.
 */
const getPreferredPassport = ({
  passports,
}: UserProfilePassengerUIModel): PassportRecord | undefined => {
  const documents = getCheckInDocuments(passports.items);
  return documents.find(({ primary }) => primary) ?? documents[0];
};

/** A traveler needs no visa for a country whose citizen they are. */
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

/**
 * True if the person's country of residence is unknown, so that their nationality is used instead.
 */
export const isResidenceGuessed = (person: UserProfilePassengerUIModel): boolean =>
  !person.countryOfResidence && !getPreferredPassport(person)?.countryOfResidence;

const PROFILE_FIELDS = [
  ...PLAIN_DETAILS,
  'phone',
  'emergencyContactFirstName',
  'emergencyContactLastName',
  'emergencyContactRelationship',
  'emergencyContactPhoneNumber',
  'specialServiceAvailable',
] as const satisfies readonly PersonField[];

const PASSPORT_GROUP = getFieldGroup('passportNumber');
const CONTACT_GROUP = getFieldGroup('emergencyContactLastName');

const getMemberNumberValues = ({ ffNumber }: UserProfileUIModel): PersonValues =>
  ffNumber
    ? {
        frequentFlyerProgram: FrequentFlyerProgramCodes.NORVANE,
        frequentFlyerNumber: `${ffNumber}`,
      }
    : {};

interface TravelerContext {
  member?: UserProfileUIModel | null;
  country?: string;
}

export const toTravelerValues = (
  person: UserProfilePassengerUIModel,
  { member, country }: TravelerContext,
): FormValues => {
  const personValues: PersonValues = {
    ...toPersonValues(person),
    ...(member?.passengerData === person && getMemberNumberValues(member)),
  };
  const preferredPassport = getPreferredPassport(person);
  return {
    ...Object.fromEntries(PROFILE_FIELDS.map((field) => [field, personValues[field]])),
    ...toPassportValues(findPassportForCountry(country, person) ?? preferredPassport),
    passportResidence:
      person.countryOfResidence || toPassportValues(preferredPassport).passportResidence,
  };
};

/**
 * Returns the details from a guest's settings that the form asks for. The settings can contain a
 * frequent flyer program without a number, but check-in accepts only both or none.
 */
export const toGuestValues = (
  { frequentFlyerProgram, ...details }: FormValues,
  formValues: FormValues,
): FormValues => {
  const asksResidenceOnly =
    formValues.requiredCountryOfResidence && !formValues.requiredTravelDocument;
  const isAsked = (field: string): boolean => {
    if (getFieldGroup(field) === CONTACT_GROUP) return Boolean(formValues.requiredEmergencyContact);
    return !asksResidenceOnly || getFieldGroup(field) !== PASSPORT_GROUP;
  };
  return {
    ...Object.fromEntries(Object.entries(details).filter(([field]) => isAsked(field))),
    ...(details.frequentFlyerNumber ? { frequentFlyerProgram } : undefined),
  };
};
