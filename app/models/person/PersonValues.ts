import type { PhoneFormValue } from '#/models/cart/transformPhoneData';

import type { PlainDetail } from './plainDetails';

/** A person can have two passports and two visas. "2" marks the fields of the second one. */
export type DocumentSuffix = '' | '2';

interface PassportValues {
  passportNumber: string;
  passportExpiry: string;
  passportIssuer: string;
  passportNationality: string;
  passportPrimary: boolean;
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
  /** Same as `countryOfResidence`, in forms that ask for it together with the passport. */
  passportResidence: string;
  emergencyContactFirstName: string;
  emergencyContactLastName: string;
  emergencyContactCountry: string;
  emergencyContactPhoneNumber: PhoneFormValue;
  emergencyContactRelationship: string;
  specialServiceAvailable: boolean;
}

/**
 * All fields that a form can have for a person. Dates are "YYYY-MM-DD", countries are two-letter
 * codes.
 */
export type PersonField = keyof AllValues;
/**
 * Fields that bookings and check-in store for every traveler. Add new text fields in
 * plainDetails.json.
 */
export type BookingPersonField = BookingTextField | 'phone';
export type ProfileField = Exclude<
  PersonField,
  'passportResidence' | 'corporateFrequentFlyerNumber'
>;
export type PersonValues = { [Name in PersonField]?: AllValues[Name] | null };
