import { toPhoneFormValue } from '#/models/cart/transformPhoneData';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import {
  type FFProgramRecord,
  type PassportRecord,
  UserPorfileVisaUIModel,
  UserProfilePassportUIModel,
  type VisaRecord,
} from '#/models/profile/travelerDetails';
import type { AccountEditRecord } from '#/models/profile/UserProfileEditAccountUIModel';
import type {
  PassengerRecord,
  UserProfilePassengerUIModel,
} from '#/models/profile/UserProfilePassengerUIModel';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';

import type { PersonValues, ProfileField } from './PersonValues';

type Person = UserProfilePassengerUIModel;

type ProfilePart = keyof PassengerRecord & (keyof AccountEditRecord | 'frequentFlyerPrograms');

export interface StoredField<Value = unknown> {
  part: ProfilePart;
  name: string;
  index?: number;
  read: (person: Person) => Value;
}

const programCodes: readonly string[] = Object.values(FrequentFlyerProgramCodes);

export const isSupportedProgram = ({ id, name }: FFProgramRecord): boolean =>
  Boolean(id) && programCodes.includes(name ?? '');

export const toPhoneValue = (phone?: PhoneRecord | null) =>
  phone?.number ? toPhoneFormValue(phone) : undefined;

type TextPart = {
  [Part in ProfilePart]: Person[Part] extends string ? Part : never;
}[ProfilePart];

const text = (part: TextPart) => ({ part, name: part, read: (person: Person) => person[part] });

const NO_PASSPORT = new UserProfilePassportUIModel();
const passport = <Name extends keyof PassportRecord>(name: Name, index = 0) => ({
  part: 'passports' as const,
  name,
  index,
  read: ({ passports }: Person) => (passports.items[index] ?? NO_PASSPORT)[name],
});

const NO_VISA = new UserPorfileVisaUIModel();
const visa = <Name extends keyof VisaRecord>(name: Name, index = 0) => ({
  part: 'visas' as const,
  name,
  index,
  read: ({ visas }: Person) => (visas.items[index] ?? NO_VISA)[name],
});

const program = (name: 'id' | 'name') => ({
  part: 'frequentFlyerPrograms' as const,
  name,
  read: (person: Person) => person.frequentFlyerPrograms.items.find(isSupportedProgram)?.[name],
});

const contact = (name: 'firstName' | 'lastName' | 'country' | 'relationship') => ({
  part: 'emergencyContact' as const,
  name,
  read: ({ emergencyContact }: Person) => emergencyContact[name],
});

/**
 * Maps each form field of a person to its place in the profile. Reading, changing and sending a
 * profile all use this table.
 */
export const profileFields = {
  firstName: text('firstName'),
  middleName: text('middleName'),
  lastName: text('lastName'),
  nickname: text('nickname'),
  gender: text('gender'),
  dateOfBirth: text('dateOfBirth'),
  email: text('email'),
  countryOfResidence: text('countryOfResidence'),
  ktn: text('ktn'),
  redressNumber: text('redressNumber'),
  phone: {
    part: 'contactDetails',
    name: 'phone',
    read: ({ contactDetails }) => toPhoneValue(contactDetails.items[0]),
  },
  frequentFlyerProgram: program('name'),
  frequentFlyerNumber: program('id'),
  passportNumber: passport('number'),
  passportExpiry: passport('expirationDate'),
  passportIssuer: passport('issuingCountry'),
  passportNationality: passport('nationality'),
  passportPrimary: passport('primary'),
  passportRecoverInCheckIn: passport('recoverInCheckIn'),
  passportNumber2: passport('number', 1),
  passportExpiry2: passport('expirationDate', 1),
  passportIssuer2: passport('issuingCountry', 1),
  passportNationality2: passport('nationality', 1),
  passportPrimary2: passport('primary', 1),
  passportRecoverInCheckIn2: passport('recoverInCheckIn', 1),
  visaNumber: visa('visaNumber'),
  visaExpirationDate: visa('expirationDate'),
  visaEmisionCountry: visa('emisionCountry'),
  visaResidenceCountry: visa('residenceCountry'),
  visaPrimary: visa('primary'),
  visaRecoverInCheckIn: visa('recoverInCheckIn'),
  visaNumber2: visa('visaNumber', 1),
  visaExpirationDate2: visa('expirationDate', 1),
  visaEmisionCountry2: visa('emisionCountry', 1),
  visaResidenceCountry2: visa('residenceCountry', 1),
  visaPrimary2: visa('primary', 1),
  visaRecoverInCheckIn2: visa('recoverInCheckIn', 1),
  emergencyContactFirstName: contact('firstName'),
  emergencyContactLastName: contact('lastName'),
  emergencyContactCountry: contact('country'),
  emergencyContactRelationship: contact('relationship'),
  emergencyContactPhoneNumber: {
    part: 'emergencyContact',
    name: 'phone',
    read: ({ emergencyContact }) => toPhoneValue(emergencyContact.phone),
  },
  specialServiceAvailable: {
    part: 'preferences',
    name: 'wheelchair',
    read: ({ preferences }) => preferences.wheelchair,
  },
} as const satisfies { [Name in ProfileField]: StoredField<PersonValues[Name]> };

const entries = Object.entries(profileFields) as [ProfileField, StoredField][];

export const toPersonValues = (person: Person): PersonValues =>
  Object.fromEntries(entries.map(([field, { read }]) => [field, read(person)]));
