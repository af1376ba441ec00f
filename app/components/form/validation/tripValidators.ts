import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import type { FormValues } from '#/models/forms/valuePath';
import { asText, type FieldValidator, isAlphanumeric, isEmpty } from './fieldValidator';
import { isMemberNumber } from './personValidators';

const { NORVANE, AEROMAR, DELTA } = FrequentFlyerProgramCodes;

/** Number of digits in a member number. Programs without an entry have other formats. */
const MEMBER_NUMBER_DIGITS: Readonly<Record<string, { min: number; max: number } | undefined>> = {
  [NORVANE]: { min: 1, max: 9 },
  [AEROMAR]: { min: 1, max: 9 },
  [DELTA]: { min: 10, max: 10 },
};

export const getMaxMemberNumberLength = (program: string): number | undefined =>
  MEMBER_NUMBER_DIGITS[program]?.max;

const matchesProgram = (number: string, program: string): boolean => {
  const digits = MEMBER_NUMBER_DIGITS[program];
  if (!digits) return true;
  return /^\d*$/.test(number) && number.length >= digits.min && number.length <= digits.max;
};

const frequentFlyerNumber: FieldValidator = (value, values = {}) => {
  const number = asText(value);
  const program = asText(values.frequentFlyerProgram);
  const isAirlineProgram = program === NORVANE;
  if (isEmpty(number)) {
    if (!program || (isAirlineProgram && !isEmpty(values.corporateFrequentFlyerNumber))) {
      return undefined;
    }
    return isAirlineProgram
      ? 'INIT_PAX_VALIDATION_FFP_EMPTY_CLUB_ALTIVA'
      : 'TRANSACT_PAX_VALIDATION_FFP_EMPTY';
  }
  if ((isAirlineProgram || program === AEROMAR) && !isMemberNumber(number)) {
    return 'NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR';
  }
  return (program !== DELTA && !isAlphanumeric(number)) || !matchesProgram(number, program)
    ? 'TRANSACT_PAX_VALIDATION_FFP_INVALID'
    : undefined;
};

const getSelectedProgram = (values: FormValues): string => {
  const selected = values.frequentFlyerProgram;
  return typeof selected === 'object' && selected && 'key' in selected ? asText(selected.key) : '';
};

const pnrFrequentFlyerNumber: FieldValidator = (value, values = {}) => {
  if (values.lookupType !== 'FREQUENT_FLYER') {
    return undefined;
  }
  const number = asText(value);
  const program = getSelectedProgram(values);
  if (program === NORVANE) {
    if (isEmpty(number)) {
      return 'NATIVE_SETTINGS_PASSENGER_DETAILS_ERRORS_REQUIRED_FIELD';
    }
    return isMemberNumber(number) ? undefined : 'NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR';
  }
  if (isEmpty(number)) {
    return program ? 'NATIVE_FORM_REQUIRED_FIELD' : undefined;
  }
  if (!program) {
    return 'TRANSACT_PAX_VALIDATION_FFP_NOT_SELECTED';
  }
  return matchesProgram(number, program) ? undefined : 'TRANSACT_PAX_VALIDATION_FFP_INVALID';
};

const pnrFrequentFlyerProgram: FieldValidator = (value, values) =>
  values?.lookupType === 'FREQUENT_FLYER' && isEmpty(value)
    ? 'NATIVE_FORM_REQUIRED_FIELD'
    : undefined;

const pnrTicketNumber: FieldValidator = (value, values) => {
  if (values?.lookupType !== 'TICKET') {
    return undefined;
  }
  const text = asText(value);
  if (isEmpty(text)) {
    return 'TRANSACT_CHECK_IN_VALIDATION_TICKET_EMPTY';
  }
  return isAlphanumeric(text) && (text.length === 6 || text.length === 13)
    ? undefined
    : 'TRANSACT_CHECK_IN_VALIDATION_TICKET_INCORRECT';
};

const needsRoute = (values: FormValues | undefined): boolean => values?.lookupType === 'AIRPORTS';

const originValidation: FieldValidator = (value, values) =>
  needsRoute(values) && isEmpty(value) ? 'NATIVE_FORM_REQUIRED_FIELD' : undefined;

const destinationValidation = originValidation;

const flightNumberValidation: FieldValidator = (value, values) =>
  values?.lookupType === 'FLIGHT_NUMBER' && !/^\d{1,4}$/.test(asText(value))
    ? 'NATIVE_FORM_REQUIRED_FIELD'
    : undefined;

export const tripValidators = {
  frequentFlyerNumber,
  pnrFrequentFlyerNumber,
  pnrFrequentFlyerProgram,
  pnrTicketNumber,
  originValidation,
  destinationValidation,
  flightNumberValidation,
};
