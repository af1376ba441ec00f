import { createRecordClass } from '#/models/base/ComposableImmutable';
import { PhoneUIModel, type PhoneRecord } from '#/models/trips/PhoneUIModel';
import type { EmergencyContactRecord } from '#/models/trips/transformers/ContactTransformers';

import { toItems } from './toItems';

const PREFERENCES = { favoriteMeal: '', wheelchair: false };
export type PreferencesRecord = Partial<typeof PREFERENCES>;
export class UserProfilePreferencesUIModel extends createRecordClass(PREFERENCES) {}

export class UserProfileContactDetailsCollectionUIModel {
  readonly items: readonly PhoneUIModel[];

  constructor(phones?: readonly PhoneRecord[] | null) {
    this.items = toItems(phones, (phone) => new PhoneUIModel(phone));
  }
}

export class UserProfileEmergencyContactUIModel {
  readonly firstName: string;
  readonly lastName: string;
  readonly relationship: string;
  readonly country: string;
  readonly phone: PhoneUIModel;

  constructor(contact: EmergencyContactRecord = {}) {
    this.firstName = contact.firstName ?? '';
    this.lastName = contact.lastName ?? '';
    this.relationship = contact.relationship ?? '';
    this.country = contact.country ?? '';
    this.phone = new PhoneUIModel(contact.phone);
  }
}

interface FFProgramFields {
  id: string | null;
  name: string | null;
}
export type FFProgramRecord = Partial<FFProgramFields>;
export class UserProfileFFProgramUIModel extends createRecordClass<FFProgramFields>({
  id: null,
  name: null,
}) {}

export class UserProfileFFProgramsCollectionUIModel {
  readonly items: readonly UserProfileFFProgramUIModel[];

  constructor(programs?: readonly FFProgramRecord[] | null) {
    this.items = toItems(programs, (program) => new UserProfileFFProgramUIModel(program));
  }
}

const PASSPORT = {
  number: '',
  expirationDate: '',
  issueDate: '',
  issuingCountry: '',
  name: '',
  dateOfBirth: '',
  nationality: '',
  primary: false,
  recoverInCheckIn: false,
  countryOfResidence: '',
};
export type PassportRecord = Partial<typeof PASSPORT>;
export const PASSPORT_FIELDS = Object.keys(PASSPORT) as (keyof PassportRecord)[];
export class UserProfilePassportUIModel extends createRecordClass(PASSPORT) {}

export class UserProfilePassportCollectionUIModel {
  readonly items: readonly UserProfilePassportUIModel[];

  constructor(passports?: readonly PassportRecord[] | null) {
    this.items = toItems(passports, (passport) => new UserProfilePassportUIModel(passport));
  }
}

const VISA = {
  visaNumber: '',
  expirationDate: '',
  emisionDate: '',
  emisionCountry: '',
  destinationCountry: '',
  residenceCountry: '',
  typeVisa: '',
  primary: false,
  recoverInCheckIn: false,
};
export type VisaRecord = Partial<typeof VISA>;
export const VISA_FIELDS = Object.keys(VISA) as (keyof VisaRecord)[];
export class UserPorfileVisaUIModel extends createRecordClass(VISA) {}

export class UserProfileVisaCollectionUIModel {
  readonly items: readonly UserPorfileVisaUIModel[];

  constructor(visas?: readonly VisaRecord[] | null) {
    this.items = toItems(visas, (visa) => new UserPorfileVisaUIModel(visa));
  }
}
