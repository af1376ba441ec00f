import { getFieldValidators } from '#/components/form/person/personFieldDefinitions';
import { createValidator, type FormErrors } from '#/components/form/validation/createValidator';
import { isEmpty, required } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import type { PassengerType } from '#/models/booking/passengerTypes';
import type { FormValues } from '#/models/forms/valuePath';
import type { BookingPersonField } from '#/models/person/PersonValues';

import { needsNickname, type PreviousAssignment, IDENTITY_FIELDS } from './travelerIdentity';

export interface TravelerFormOptions extends PreviousAssignment {
  passengerIndex: number;
  passengerType: PassengerType;
  /** The age on this day counts. */
  departureDate: string | null;
  /** The market of the United States requires the residence of travelers. */
  needsResidence: boolean;
  needsCubaTravelPurpose: boolean;
  nicknames: readonly string[];
}

/** Only the first traveler has to fill them in. */
export const CONTACT_FIELDS = ['email', 'phone'] as const satisfies readonly BookingPersonField[];
export const PROGRAM_FIELDS = [
  'frequentFlyerProgram',
  'frequentFlyerNumber',
  'ktn',
  'redressNumber',
] as const satisfies readonly BookingPersonField[];
export const COMPANY_FIELDS = [
  'corporateFrequentFlyerNumber',
] as const satisfies readonly BookingPersonField[];

const validatePerson = createValidator(
  getFieldValidators([...IDENTITY_FIELDS, ...CONTACT_FIELDS, ...PROGRAM_FIELDS, ...COMPANY_FIELDS]),
);

const validateResidence = createValidator({
  countryCode: [required],
  stateCode: [(state, values) => (values?.countryCode === 'US' ? required(state) : undefined)],
});

const validateCubaPurpose = createValidator({
  restrictionsHabanaId: [required],
  cubanAssetsControlRegulations: [fieldValidators.isEmptyOrFalse],
});

const validateNickname = (nickname: unknown, nicknames: readonly string[]): FormErrors => {
  if (isEmpty(nickname)) return { nickname: 'NATIVE_FORM_REQUIRED_FIELD' };
  return nicknames.includes(String(nickname).trim())
    ? { nickname: 'NATIVE_BOOKING_PASSENGERS_ADD_PSX_NICKNAME_ERROR' }
    : {};
};

export const bookingPassengerValidation = (
  values: FormValues,
  formOptions: TravelerFormOptions,
): FormErrors => {
  const { passengerIndex, passengerType, departureDate } = formOptions;
  const valuesWithDates = { ...values, paxType: passengerType, departureDate };
  return {
    ...validatePerson(valuesWithDates, { passengerIndex }),
    ...(formOptions.needsResidence && passengerType !== 'INFANT' && validateResidence(values)),
    ...(formOptions.needsCubaTravelPurpose && validateCubaPurpose(values)),
    ...(needsNickname(values, formOptions) &&
      validateNickname(values.nickname, formOptions.nicknames)),
  };
};

const MISSING_NUMBER_ERRORS: readonly unknown[] = [
  'INIT_PAX_VALIDATION_FFP_EMPTY_CLUB_ALTIVA',
  'TRANSACT_PAX_VALIDATION_FFP_EMPTY',
];

/** The user may continue without the number of a frequent flyer program. */
export const isMissingNumberError = (error: unknown): boolean =>
  MISSING_NUMBER_ERRORS.includes(error);
