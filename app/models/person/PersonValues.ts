import type { PhoneFormValue } from '#/models/cart/transformPhoneData';

import type { PlainDetail } from './plainDetails';

/** Forms and the profile hold up to two passports and two visas of a person. A "2" marks the second. */
export type DocumentSuffix = '' | '2';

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

/** What somebody is called. By the nickname the profile tells saved travellers apart. */
type Name = 'firstName' | 'middleName' | 'lastName' | 'nickname';
export type BookingTextField = Name | PlainDetail;

type Second<Values> = { [Name in keyof Values & string as `${Name}2`]: Values[Name] };

interface AllValues
  extends
    Record<BookingTextField, string>,
    PassportValues,
    Second<PassportValues>,
    VisaValues,
    Second<VisaValues> {
  phone: PhoneFormValue;
  countryOfResidence: string;
  /** The same, where a trip or a guest's own details ask it beside the passport. */
  passportResidence: string;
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
/** What bookings and check-in keep of everybody. A new text begins in plainDetails.json. */
export type BookingPersonField = BookingTextField | 'phone';
/**
 * What the profile keeps. The residence that stands beside a passport is the person's own; for which company somebody
 * flies belongs to the trip.
 */
export type ProfileField = Exclude<
  PersonField,
  'passportResidence' | 'corporateFrequentFlyerNumber'
>;
export type PersonValues = { [Name in PersonField]?: AllValues[Name] | null };
