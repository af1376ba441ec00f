import { createValidator } from '#/components/form/validation/createValidator';
import { required } from '#/components/form/validation/fieldValidator';
import { fieldValidators as rules } from '#/components/form/validation/fieldValidators';
import { PASSENGER_INFO } from '#/models/booking/formIds';
import type { DestinationValues } from '#/models/cart/passengerFormValues';
import type { FormValues } from '#/models/forms/valuePath';
import type { PersonField } from '#/models/person/PersonValues';

import { endsBeforeFlight } from '../shared/endsBeforeFlight';

declare module '#/models/forms/FormFields' {
  interface FormFields {
    passengerInfo:
      | PersonField
      | keyof DestinationValues
      | `emergencyContact${'OptOut' | 'ForAllPax'}`
      /** The number with which the passport came into the fields, before somebody typed over it. */
      | 'formerPassportNumber'
      | 'savesPassport';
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

const ENDS_BEFORE_WAY_HOME = 'NATIVE_PASSENGER_INFO_DOCUMENT_ENDS_AWAY';

/** What is wrong with the form, by its fields. Whether a field is needed at all, its section knows. */
export const passengerInfoValidation = createValidator({
  gender: [rules.gender],
  dateOfBirth: [
    (date, values) => rules.dateOfBirth(date, { ...values, departureDate: values?.dateToTravel }),
  ],
  email: [rules.genericEmail],
  phone: [(phone) => rules.phoneNumber(phone, { isPrimaryTraveler: true })],
  frequentFlyerNumber: [rules.frequentFlyerNumber],
  // When the passport ends, its date tells.
  passportNumber: [(number) => rules.passportNumber(number)],
  passportIssuer: [required],
  passportExpiry: [
    endsBeforeFlight('dateToTravel'),
    endsBeforeFlight('dateOfWayHome', ENDS_BEFORE_WAY_HOME),
    rules.passportExpiry,
  ],
  passportNationality: [required],
  passportResidence: [required],
  emergencyContactOptOut: [rules.emergencyContactOptOut],
  emergencyContactFirstName: [rules.emergencyContactFirstName],
  emergencyContactLastName: [rules.emergencyContactLastName],
  emergencyContactPhoneNumber: [rules.emergencyContactPhoneNumber],
  emergencyContactRelationship: [rules.emergencyContactRelationship],
  // Without it nobody could be led to the country, from which the state follows.
  destinationCountry: [
    (country, values) => (values?.requiredDestinationAddress ? required(country) : undefined),
  ],
  destinationAddress: [rules.destinationAddress],
  destinationCity: [rules.destinationCity],
  destinationState: [rules.destinationState],
  destinationZipCode: [rules.destinationZipCode],
  finalDestination: [rules.finalDestination],
  redressNumber: [rules.redress],
  ktn: [rules.ktn],
});

/** A passport that ends away from home, or soon after the trip, is worth a warning, and may still do. */
export const isPassportWarning = (error: unknown, values: FormValues): boolean =>
  error === ENDS_BEFORE_WAY_HOME ||
  (error === 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED' &&
    rules.expiryDateWarnings(values.passportExpiry, false, error, values.dateToTravel as string));
