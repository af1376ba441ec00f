import {
  type PersonFormField,
  getFieldValidators,
} from '#/components/form/person/personFieldDefinitions';
import { createValidator } from '#/components/form/validation/createValidator';
import { required } from '#/components/form/validation/fieldValidator';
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
    /** The number of the passport that was chosen last, also once another one was typed over it. */
    formerPassportNumber?: string;
    /** The profile is to keep the passport. */
    savesPassport?: boolean;
    /** As the camera has read it. */
    scannedPassport?: ScannedPassport;
  }
}

/** The parts of the form, as other screens name them. */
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

/** What each part asks of a person. */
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

const EXPIRES_BEFORE_RETURN = 'NATIVE_PASSENGER_INFO_DOCUMENT_ENDS_AWAY';

/** What is wrong with the form, by its fields. Whether a field is needed at all, its section knows. */
export const passengerInfoValidation = createValidator({
  ...getFieldValidators(Object.values(personFields).flat()),
  dateOfBirth: [
    (date, values) => rules.dateOfBirth(date, { ...values, departureDate: values?.dateToTravel }),
  ],
  email: [rules.genericEmail],
  phone: [(phone) => rules.phoneNumber(phone, { isPrimaryTraveler: true })],
  passportExpiry: [
    createExpiryValidator('dateToTravel'),
    createExpiryValidator('dateOfWayHome', EXPIRES_BEFORE_RETURN),
    rules.passportExpiry,
  ],
  emergencyContactOptOut: [rules.emergencyContactOptOut],
  // Without it nobody could be led to the country, from which the state follows.
  destinationCountry: [
    (country, values) => (values?.requiredDestinationAddress ? required(country) : undefined),
  ],
  destinationAddress: [rules.destinationAddress],
  destinationCity: [rules.destinationCity],
  destinationState: [rules.destinationState],
  destinationZipCode: [rules.destinationZipCode],
  finalDestination: [rules.finalDestination],
});

/** A passport that ends away from home, or soon after the trip, is worth a warning, and may still do. */
export const isPassportWarning = (error: unknown, values: FormValues): boolean =>
  error === EXPIRES_BEFORE_RETURN ||
  (error === 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED' &&
    rules.expiryDateWarnings(values.passportExpiry, false, error, values.dateToTravel as string));
