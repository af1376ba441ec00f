import type { TranslationKey } from '#/config/texts/translationKeys';
import { CardNumberPatterns, CardTypes, passesLuhnCheck } from '#/models/forms/cards';
import { StatesByCountry } from '#/models/forms/states';
import type { FormValues } from '#/models/forms/valuePath';
import { formatCardExpDateToApidDate, isCardExpired } from '#/models/profile/cardHelpers';
import { contactValidators } from './contactValidators';
import {
  asText,
  type FieldValidator,
  isEmpty,
  isNumbersOnly,
  noSpecialChars,
  required,
  validSpaces,
  validSpecialCharactersAll,
} from './fieldValidator';

const bankCards = [CardTypes.MASTER, CardTypes.VISA, CardTypes.AMEX, CardTypes.CARNET] as const;

/** Some patterns also match a part of a longer number. */
const isBankCardNumber = (digits: string): boolean =>
  bankCards.some((brand) => CardNumberPatterns[brand].exec(digits)?.[0] === digits);

const creditCardNumber: FieldValidator = (value) => {
  const text = asText(value);
  if (isEmpty(text)) {
    return 'TRANSACT_REVIEW_VALIDATION_CARD';
  }
  return isNumbersOnly(text) && isBankCardNumber(text) && passesLuhnCheck(text)
    ? undefined
    : 'TRANSACT_REVIEW_VALIDATION_CARD_VALID';
};

const giftCardNumber: FieldValidator = (value) => {
  const text = asText(value);
  if (isEmpty(text)) {
    return 'TRANSACT_REVIEW_VALIDATION_CARD';
  }
  return CardNumberPatterns.UATP.test(text) ? undefined : 'TRANSACT_REVIEW_VALIDATION_CARD_VALID';
};

const getSecurityCodeLengths = (cardType: unknown): number[] => {
  if (cardType === CardTypes.AMEX) {
    return [4];
  }
  return bankCards.some((brand) => brand === cardType) ? [3] : [3, 4];
};

const cvc: FieldValidator = (value, values) => {
  const code = asText(value).replace(/\s/g, '');
  if (code === '') {
    return 'TRANSACT_REVIEW_VALIDATION_CVC';
  }
  return isNumbersOnly(code) && getSecurityCodeLengths(values?.cardType).includes(code.length)
    ? undefined
    : 'TRANSACT_REVIEW_VALIDATION_CVC_VALID';
};

const cardholderName: FieldValidator = (value) => {
  const text = asText(value);
  if (isEmpty(text)) {
    return 'TRANSACT_REVIEW_VALIDATION_NAME';
  }
  if (noSpecialChars(text)) {
    return 'TRANSACT_REVIEW_VALIDATION_NAME_NO_SPECIAL_CHARS';
  }
  if (text.length < 2) {
    return 'INIT_PAX_VALIDATION_FULL_NAME';
  }
  return text.length > 50 ? 'NATIVE_PAX_VALIDATION_FULL_NAME_MAX_CHARS' : undefined;
};

const expirationDate: FieldValidator = (value) => {
  if (isEmpty(value)) {
    return 'TRANSACT_REVIEW_VALIDATION_EXPIRY';
  }
  const text = asText(value);
  const isMonth = /^(0[1-9]|1[0-2])[-/]\d{2}$/.test(text);
  return isMonth && !isCardExpired(formatCardExpDateToApidDate(text))
    ? undefined
    : 'TRANSACT_REVIEW_VALIDATION_EXPIRY_VALID';
};

const createAddressLineValidator =
  (missing: TranslationKey): FieldValidator =>
  (value) => {
    if (isEmpty(value)) {
      return missing;
    }
    return validSpecialCharactersAll(asText(value))
      ? 'TRANSACT_REVIEW_VALIDATION_STREET_NO_SPECIAL_CHARS'
      : undefined;
  };
const addressStreet = createAddressLineValidator('TRANSACT_REVIEW_VALIDATION_STREET_NAME');
const addressNumber = createAddressLineValidator('TRANSACT_REVIEW_VALIDATION_STREET_NUMBER');

const addressCity: FieldValidator = (value) => {
  if (isEmpty(value)) {
    return 'TRANSACT_REVIEW_VALIDATION_CITY';
  }
  return noSpecialChars(asText(value))
    ? 'TRANSACT_REVIEW_VALIDATION_CITY_NO_SPECIAL_CHARS'
    : undefined;
};

const addressZip: FieldValidator = (value) => {
  const text = asText(value);
  if (isEmpty(text)) {
    return 'TRANSACT_PAX_VALIDATION_US_ZIP_CODE';
  }
  return validSpecialCharactersAll(text) || validSpaces(text)
    ? 'TRANSACT_PAX_VALIDATION_VALID_US_ZIP_CODE'
    : undefined;
};

/** The state is only required if the app has a list of states for the country. */
const addressState: FieldValidator = (value, values) => {
  const country = asText(values?.country ?? values?.countryCode).toUpperCase();
  return country && !StatesByCountry[country] ? undefined : required(value);
};

const billingPhone: FieldValidator = (value) =>
  contactValidators.registerPhoneNumber(value, { required: true });

/** The payment form shows one section at a time. Fields of the other sections have no errors. */
const ifSectionIsActive =
  (sections: readonly unknown[], validate: FieldValidator): FieldValidator =>
  (value, values, context) =>
    sections.includes(values?.activePayment) ? validate(value, values, context) : undefined;

const CREDIT = ['credit'];
const CREDIT_OR_GIFT = ['credit', 'other'];

const activeCardNumber: FieldValidator = (value, values) =>
  values?.activePayment === 'other' ? giftCardNumber(value) : creditCardNumber(value);

const hasStateList = (values: FormValues = {}): boolean =>
  Boolean(StatesByCountry[asText(values.addressCountry)]);

const alwaysValid: FieldValidator = () => undefined;

export const paymentValidators = {
  creditCardNumber,
  giftCardNumber,
  cvc,
  cardholderName,
  expirationDate,
  addressStreet,
  addressNumber,
  addressCity,
  addressZip,
  addressCountry: required,
  addressState,
  billingPhone,
  cardNumberPaymentForm: ifSectionIsActive(CREDIT_OR_GIFT, activeCardNumber),
  cvcPaymentForm: ifSectionIsActive(CREDIT, cvc),
  expirationDatePaymentForm: ifSectionIsActive(CREDIT_OR_GIFT, expirationDate),
  cardholderNamePaymentForm: ifSectionIsActive(CREDIT, cardholderName),
  addressStreetPaymentForm: ifSectionIsActive(CREDIT, addressStreet),
  addressApartmentPaymentForm: ifSectionIsActive(CREDIT, (value) =>
    isEmpty(value) ? undefined : addressNumber(value),
  ),
  addressCityPaymentForm: ifSectionIsActive(CREDIT, addressCity),
  addressStatePaymentForm: ifSectionIsActive(CREDIT, (value, values) =>
    values?.addressCountry && !hasStateList(values) ? required(value) : undefined,
  ),
  addressStateUSCanadaPaymentForm: ifSectionIsActive(CREDIT, (value, values) =>
    hasStateList(values) ? required(value) : undefined,
  ),
  addressZipPaymentForm: ifSectionIsActive(CREDIT, addressZip),
  billingPhonePaymentForm: ifSectionIsActive(CREDIT, billingPhone),
  genericEmailPaymentForm: ifSectionIsActive(CREDIT_OR_GIFT, contactValidators.genericEmail),
  installmentPlanBankName: alwaysValid,
  installmentPlanType: alwaysValid,
  privacyPolicy: ((value) =>
    value === true ? undefined : 'NATIVE_FORM_REQUIRED_FIELD') satisfies FieldValidator,
};
