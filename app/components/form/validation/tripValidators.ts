import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import type { FormValues } from '#/models/forms/valuePath';
import { asText, type FieldValidator, isAlphanumeric, isEmpty } from './fieldValidator';
import { isMemberNumber } from './personValidators';

const { NORVANE, AEROMAR, DELTA } = FrequentFlyerProgramCodes;

/** How many digits a member number of a programme has; programmes without an entry have a rule of their own. */
const MEMBER_NUMBER_DIGITS: Readonly<Record<string, { least: number; most: number } | undefined>> =
  {
    [NORVANE]: { least: 1, most: 9 },
    [AEROMAR]: { least: 1, most: 9 },
    [DELTA]: { least: 10, most: 10 },
  };

export const getMaxMemberNumberLength = (programme: string): number | undefined =>
  MEMBER_NUMBER_DIGITS[programme]?.most;

const matchesProgram = (number: string, programme: string): boolean => {
  const digits = MEMBER_NUMBER_DIGITS[programme];
  if (!digits) return true;
  return /^\d*$/.test(number) && number.length >= digits.least && number.length <= digits.most;
};

const frequentFlyerNumber: FieldValidator = (value, values = {}) => {
  const number = asText(value);
  const programme = asText(values.frequentFlyerProgram);
  const isOwn = programme === NORVANE;
  if (isEmpty(number)) {
    if (!programme || (isOwn && !isEmpty(values.corporateFrequentFlyerNumber))) {
      return undefined;
    }
    return isOwn
      ? 'INIT_PAX_VALIDATION_FFP_EMPTY_CLUB_ALTIVA'
      : 'TRANSACT_PAX_VALIDATION_FFP_EMPTY';
  }
  if ((isOwn || programme === AEROMAR) && !isMemberNumber(number)) {
    return 'NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR';
  }
  return (programme !== DELTA && !isAlphanumeric(number)) || !matchesProgram(number, programme)
    ? 'TRANSACT_PAX_VALIDATION_FFP_INVALID'
    : undefined;
};

const getSelectedProgram = (values: FormValues): string => {
  const chosen = values.frequentFlyerProgram;
  return typeof chosen === 'object' && chosen && 'key' in chosen ? asText(chosen.key) : '';
};

const pnrFrequentFlyerNumber: FieldValidator = (value, values = {}) => {
  if (values.lookupType !== 'FREQUENT_FLYER') {
    return undefined;
  }
  const number = asText(value);
  const programme = getSelectedProgram(values);
  if (programme === NORVANE) {
    if (isEmpty(number)) {
      return 'NATIVE_SETTINGS_PASSENGER_DETAILS_ERRORS_REQUIRED_FIELD';
    }
    return isMemberNumber(number) ? undefined : 'NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR';
  }
  if (isEmpty(number)) {
    return programme ? 'NATIVE_FORM_REQUIRED_FIELD' : undefined;
  }
  if (!programme) {
    return 'TRANSACT_PAX_VALIDATION_FFP_NOT_SELECTED';
  }
  return matchesProgram(number, programme) ? undefined : 'TRANSACT_PAX_VALIDATION_FFP_INVALID';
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
