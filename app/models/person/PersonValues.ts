import type { PhoneFormValue } from '#/models/cart/transformPhoneData';

/** Forms and the profile hold up to two passports and two visas of a person. A "2" marks the second. */
export type PaperSuffix = '' | '2';

interface PassportValues {
  passportNumber: string;
  passportExpiry: string;
  passportIssuer: string;
  passportNationality: string;
  /** The main one of two. */
  passportPrimary: boolean;
  /** Check-in may take it from the profile. */
  passportRecoverInCheckIn: boolean;
}

interface VisaValues {
  visaNumber: string;
  visaExpirationDate: string;
  visaEmisionCountry: string;
  visaResidenceCountry: string;
  visaPrimary: boolean;
  visaRecoverInCheckIn: boolean;
}

type Second<Values> = { [Name in keyof Values & string as `${Name}2`]: Values[Name] };

interface AllValues extends PassportValues, Second<PassportValues>, VisaValues, Second<VisaValues> {
  firstName: string;
  middleName: string;
  lastName: string;
  /** The name by which the profile tells saved travellers apart. */
  nickname: string;
  gender: string;
  dateOfBirth: string;
  email: string;
  phone: PhoneFormValue;
  countryOfResidence: string;
  /** The same, where a trip or a guest's own details ask it beside the passport. */
  passportResidence: string;
  ktn: string;
  redressNumber: string;
  frequentFlyerProgram: string;
  frequentFlyerNumber: string;
  emergencyContactFirstName: string;
  emergencyContactLastName: string;
  emergencyContactCountry: string;
  emergencyContactPhoneNumber: PhoneFormValue;
  emergencyContactRelationship: string;
  /** Needs a wheelchair. */
  specialServiceAvailable: boolean;
}

/** What a form can hold of a person. Dates are "YYYY-MM-DD", countries their two letters. */
export type PersonField = keyof AllValues;
/** What the profile keeps. The residence that stands beside a passport is the person's own. */
export type ProfileField = Exclude<PersonField, 'passportResidence'>;
export type PersonValues = { [Name in PersonField]?: AllValues[Name] | null };
