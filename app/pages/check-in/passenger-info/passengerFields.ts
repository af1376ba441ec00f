import {
  type PersonFormField,
  getFieldValidators,
} from '#/components/form/person/personFieldDefinitions';
import { createValidator } from '#/components/form/validation/createValidator';
import { asText, type FieldValidator, required } from '#/components/form/validation/fieldValidator';
import { fieldValidators as rules } from '#/components/form/validation/fieldValidators';
import { PASSENGER_INFO } from '#/models/booking/formIds';
import type { DestinationValues } from '#/models/cart/passengerFormValues';
import type { ScannedPassport } from '#/models/documents/passportReader';
import type { FormValues } from '#/models/forms/valuePath';
import type { PersonField } from '#/models/person/PersonValues';

import { createExpiryValidator } from '../shared/createExpiryValidator';

declare module '#/models/forms/FormFields' {
  interface FormFields {
    passengerInfo:
      PersonField | keyof DestinationValues | `emergencyContact${'OptOut' | 'ForAllPax'}`;
  }
  interface FormNotes {
    /**
     * Number of the passport that was selected last, even if the user has typed another number over
     * it.
     */
    formerPassportNumber?: string;
    savesPassport?: boolean;
    scannedPassport?: ScannedPassport;
  }
}

export const sections = {
  PASSENGER_INFO,
  PASSPORT_INFO: 'PassportInfoSection',
  ADDITIONAL_DETAILS: 'AdditionalDetailsSection',
  RESIDENCE: 'ResidenceSection',
  DESTINATION_INFO: 'DestinationInfoSection',
  EMERGENCY_CONTACT: 'EmergencyContactSection',
  SPECIAL_SERVICES: 'SpecialServicesSection',
} as const;
export type SectionKey = (typeof sections)[keyof typeof sections];

export const personFields = {
  [sections.PASSENGER_INFO]: [
    'gender',
    'email',
    'phone',
    'dateOfBirth',
    'frequentFlyerProgram',
    'frequentFlyerNumber',
  ],
  [sections.PASSPORT_INFO]: [
    'passportNumber',
    'passportIssuer',
    'passportExpiry',
    'passportNationality',
    'passportResidence',
  ],
  [sections.ADDITIONAL_DETAILS]: ['redressNumber', 'ktn'],
  [sections.EMERGENCY_CONTACT]: [
    'emergencyContactFirstName',
    'emergencyContactLastName',
    'emergencyContactPhoneNumber',
    'emergencyContactRelationship',
  ],
} as const satisfies Partial<Record<SectionKey, readonly PersonFormField[]>>;

/** Longest part of an address that the server stores. */
const MAX_ADDRESS_LENGTH = 25;

const fitsAddress: FieldValidator = (value) =>
  asText(value).length > MAX_ADDRESS_LENGTH
    ? { copyID: 'NATIVE_DESTINATION_SECTION_TOO_LONG', data: String(MAX_ADDRESS_LENGTH) }
    : undefined;

export const passengerInfoValidation = createValidator({
  ...getFieldValidators(Object.values(personFields).flat()),
  dateOfBirth: [
    (date, values) => rules.dateOfBirth(date, { ...values, departureDate: values?.dateToTravel }),
  ],
  email: [rules.genericEmail],
  phone: [(phone) => rules.phoneNumber(phone, { isPrimaryTraveler: true })],
  passportExpiry: [createExpiryValidator('dateToTravel'), rules.passportExpiry],
  emergencyContactOptOut: [rules.emergencyContactOptOut],
  // Without this error, the link to the missing fields could not lead to the country, which
  // determines the list of states.
  destinationCountry: [
    (country, values) => (values?.requiredDestinationAddress ? required(country) : undefined),
  ],
  destinationAddress: [rules.destinationAddress, fitsAddress],
  destinationCity: [rules.destinationCity, fitsAddress],
  destinationState: [rules.destinationState, fitsAddress],
  destinationZipCode: [rules.destinationZipCode, fitsAddress],
  finalDestination: [rules.finalDestination, fitsAddress],
});

/** A passport that expires soon causes a warning only, because it may still be accepted. */
export const isPassportWarning = (error: unknown, values: FormValues): boolean =>
  error === 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED' &&
  rules.expiryDateWarnings(values.passportExpiry, false, error, values.dateToTravel as string);
