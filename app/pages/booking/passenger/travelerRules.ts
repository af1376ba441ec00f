import { rulesOf } from '#/components/form/person/askedFields';
import { createValidator, type FormErrors } from '#/components/form/validation/createValidator';
import { isEmpty, required } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import type { PassengerType } from '#/models/booking/passengerTypes';
import type { FormValues } from '#/models/forms/valuePath';
import type { BookedField } from '#/models/person/PersonValues';

import { asksNickname, type Holder, IDENTITY } from './whoIsTyped';

/** What decides on the questions to a traveller, beside what is typed. */
export interface TravelerFacts extends Holder {
  passengerIndex: number;
  passengerType: PassengerType;
  /** Ages are those of this day. */
  departureDate: string | null;
  /** The market of the United States wants to know where people live. */
  asksResidence: boolean;
  asksCubaPurpose: boolean;
  /** The names by which the profile knows others. */
  nicknames: readonly string[];
}

/** How to reach somebody. Only the first traveller has to tell. */
export const CONTACT = ['email', 'phone'] as const satisfies readonly BookedField[];
export const PROGRAMMES = [
  'frequentFlyerProgram',
  'frequentFlyerNumber',
  'ktn',
  'redressNumber',
] as const satisfies readonly BookedField[];
export const COMPANY = ['corporateFrequentFlyerNumber'] as const satisfies readonly BookedField[];

const checkPerson = createValidator(rulesOf([...IDENTITY, ...CONTACT, ...PROGRAMMES, ...COMPANY]));

const checkResidence = createValidator({
  countryCode: [required],
  stateCode: [(state, values) => (values?.countryCode === 'US' ? required(state) : undefined)],
});

const checkPurpose = createValidator({
  restrictionsHabanaId: [required],
  cubanAssetsControlRegulations: [fieldValidators.isEmptyOrFalse],
});

const checkNickname = (nickname: unknown, nicknames: readonly string[]): FormErrors => {
  if (isEmpty(nickname)) return { nickname: 'NATIVE_FORM_REQUIRED_FIELD' };
  return nicknames.includes(String(nickname).trim())
    ? { nickname: 'NATIVE_BOOKING_PASSENGERS_ADD_PSX_NICKNAME_ERROR' }
    : {};
};

/** What is wrong with the form of a traveller. */
export const bookingPassengerValidation = (
  values: FormValues,
  facts: TravelerFacts,
): FormErrors => {
  const { passengerIndex, passengerType, departureDate } = facts;
  const dated = { ...values, paxType: passengerType, departureDate };
  return {
    ...checkPerson(dated, { passengerIndex }),
    ...(facts.asksResidence && passengerType !== 'INFANT' && checkResidence(values)),
    ...(facts.asksCubaPurpose && checkPurpose(values)),
    ...(asksNickname(values, facts) && checkNickname(values.nickname, facts.nicknames)),
  };
};

const MISSING_NUMBERS: readonly unknown[] = [
  'INIT_PAX_VALIDATION_FFP_EMPTY_CLUB_ALTIVA',
  'TRANSACT_PAX_VALIDATION_FFP_EMPTY',
];

/** Who names a programme and has no number at hand can go on without it. */
export const isMissingNumber = (error: unknown): boolean => MISSING_NUMBERS.includes(error);
