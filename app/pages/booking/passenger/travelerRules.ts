import { getFieldValidators } from '#/components/form/person/personFieldDefinitions';
import { createValidator, type FormErrors } from '#/components/form/validation/createValidator';
import { isEmpty, required } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import type { PassengerType } from '#/models/booking/passengerTypes';
import type { FormValues } from '#/models/forms/valuePath';
import type { BookingPersonField } from '#/models/person/PersonValues';

import { needsNickname, type PreviousAssignment, IDENTITY_FIELDS } from './travelerIdentity';

/** What decides on the questions to a traveller, beside what is typed. */
export interface TravelerFormOptions extends PreviousAssignment {
  passengerIndex: number;
  passengerType: PassengerType;
  /** Ages are those of this day. */
  departureDate: string | null;
  /** The market of the United States wants to know where people live. */
  needsResidence: boolean;
  needsCubaTravelPurpose: boolean;
  /** The names by which the profile knows others. */
  nicknames: readonly string[];
}

/** How to reach somebody. Only the first traveller has to tell. */
export const CONTACT = ['email', 'phone'] as const satisfies readonly BookingPersonField[];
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
  getFieldValidators([...IDENTITY_FIELDS, ...CONTACT, ...PROGRAM_FIELDS, ...COMPANY_FIELDS]),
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

/** What is wrong with the form of a traveller. */
export const bookingPassengerValidation = (
  values: FormValues,
  facts: TravelerFormOptions,
): FormErrors => {
  const { passengerIndex, passengerType, departureDate } = facts;
  const dated = { ...values, paxType: passengerType, departureDate };
  return {
    ...validatePerson(dated, { passengerIndex }),
    ...(facts.needsResidence && passengerType !== 'INFANT' && validateResidence(values)),
    ...(facts.needsCubaTravelPurpose && validateCubaPurpose(values)),
    ...(needsNickname(values, facts) && validateNickname(values.nickname, facts.nicknames)),
  };
};

const MISSING_NUMBER_ERRORS: readonly unknown[] = [
  'INIT_PAX_VALIDATION_FFP_EMPTY_CLUB_ALTIVA',
  'TRANSACT_PAX_VALIDATION_FFP_EMPTY',
];

/** Who names a programme and has no number at hand can go on without it. */
export const isMissingNumberError = (error: unknown): boolean =>
  MISSING_NUMBER_ERRORS.includes(error);
