import { CardTypes } from '#/models/forms/cards';
import type { CountryInfo } from '#/models/forms/countries';
import { lazyTranslation } from '../useFormik';
import { MAX_EMAIL_LENGTH } from '../validation/contactValidators';
import { validationTests } from '../validation/validationTests';

export const keys = {
  ccNumber: 'ccNumber',
  cardHolderName: 'cardHolderName',
  expiryDate: 'expiryDate',
  cvc: 'cvc',
  addressOne: 'addressOne',
  addressTwo: 'addressTwo',
  city: 'city',
  zipCode: 'zipCode',
  country: 'country',
  state: 'state',
  isoCode: 'isoCode',
  phoneNumber: 'phoneNumber',
  email: 'email',
  cardType: 'cardType',
} as const;

export const names = {
  ...keys,
  addressOne: 'billingAddress.addressOne',
  addressTwo: 'billingAddress.addressTwo',
  city: 'billingAddress.city',
  zipCode: 'billingAddress.zipCode',
  country: 'billingAddress.country',
  state: 'billingAddress.state',
  phone: 'phone',
  isoCode: 'phone.isoCode',
  phoneNumber: 'phone.phoneNumber',
} as const;

export const labels = {
  ccNumber: lazyTranslation('NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER'),
  cardHolderName: lazyTranslation('NATIVE_ADD_CARD_FULL_NAME_LABEL'),
  expiryDate: lazyTranslation('NATIVE_ADD_CARD_EXPIRY_DATE_LABEL'),
  addressOne: lazyTranslation('NATIVE_ADD_CARD_STREET_LABEL'),
  addressTwo: lazyTranslation('NATIVE_ADD_CARD_STREET_NUMBER_LABEL'),
  city: lazyTranslation('NATIVE_ADD_CARD_CITY_LABEL'),
  zipCode: lazyTranslation('NATIVE_ADD_CARD_ZIP_CODE_LABEL'),
  country: lazyTranslation('NATIVE_ADD_CARD_COUNTRY_LABEL'),
  state: lazyTranslation('NATIVE_ADD_CARD_STATE_LABEL'),
  email: lazyTranslation('NATIVE_ADD_CARD_EMAIL_LABEL'),
  isoCode: lazyTranslation('NATIVE_COUNTRY_CODE'),
  phoneNumber: lazyTranslation('NATIVE_PAYMENT_FORM_INPUT_PHONE_NUMBER'),
  cvc: lazyTranslation('NATIVE_BOOKING_PAYMENT_CARD_LABEL_CVC'),
};

export const placeholders = {
  ccNumber: lazyTranslation('NATIVE_ADD_CARD_NUMBER_PLACEHOLDER'),
  cardHolderName: lazyTranslation('NATIVE_ADD_CARD_FULL_NAME_PLACEHOLDER'),
  expiryDate: lazyTranslation('NATIVE_ADD_CARD_EXPIRY_DATE_PLACEHOLDER'),
  addressOne: lazyTranslation('NATIVE_ADD_CARD_STREET_PLACEHOLDER'),
  addressTwo: lazyTranslation('NATIVE_ADD_CARD_STREET_NUMBER_PLACEHOLDER'),
  city: lazyTranslation('NATIVE_ADD_CARD_CITY_PLACEHOLDER'),
  zipCode: lazyTranslation('NATIVE_ADD_CARD_ZIP_CODE_PLACEHOLDER'),
  country: lazyTranslation('NATIVE_ADD_CARD_COUNTRY_PLACEHOLDER'),
  state: lazyTranslation('NATIVE_ADD_CARD_STATE_PLACEHOLDER'),
  email: lazyTranslation('NATIVE_ADD_CARD_EMAIL_PLACEHOLDER'),
  isoCode: lazyTranslation(
    'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMERGENCY_CONTACT_COUNTRY_PLACEHOLDER',
  ),
  phoneNumber: lazyTranslation('NATIVE_ADD_CARD_PHONE_PLACEHOLDER'),
};

export const max = {
  ccNumber: 19,
  expiryDate: 5,
  addressOne: 150,
  addressTwo: 20,
  city: 75,
  zipCode: 14,
  email: MAX_EMAIL_LENGTH,
};

export const paymentMax = {
  ...max,
  cardHolderName: 50,
  addressTwo: 150,
  city: 30,
  state: 50,
  phoneNumber: 22,
};

export const disabledKeys = {
  ccNumber: false,
  cardHolderName: false,
  expiryDate: false,
  addressOne: false,
  addressTwo: false,
  city: false,
  zipCode: false,
  country: false,
  state: false,
  email: false,
};

export const defaultValues = {
  lookupType: CardTypes.CREDIT_CARD,
  cardType: '',
  ccNumber: '',
  cardHolderName: '',
  expiryDate: '',
  email: '',
  billingAddress: { addressOne: '', addressTwo: '', city: '', zipCode: '', country: '', state: '' },
  phone: { phoneNumber: '', isoCode: '' },
};

interface SchemaOptions {
  /** A saved card is edited without its number, which the app never receives. */
  isEditing?: boolean;
}

export const getValidationSchema = (
  countryContent: readonly CountryInfo[],
  { isEditing = false }: SchemaOptions = {},
) => {
  const phone = validationTests.yupPhoneTest(names.phoneNumber, { countryContent, required: true });
  return {
    ccNumber: validationTests.yupcreditCardNumber(names.ccNumber, { required: !isEditing }),
    cardHolderName: validationTests.yupcardHolderName(names.cardHolderName),
    expiryDate: validationTests.yupexpirationDate(names.expiryDate),
    billingAddress: {
      addressOne: validationTests.yupaddressStreet(names.addressOne),
      addressTwo: validationTests.yupaddressApartment(names.addressTwo),
      city: validationTests.yupaddressCity(names.city),
      zipCode: validationTests.yupaddressZip(names.zipCode),
      country: validationTests.yupaddressCountry(names.country),
      state: validationTests.yupaddressState(names.state),
    },
    email: validationTests.yupEmailTest(names.email),
    phone: { phoneNumber: phone, isoCode: phone },
  };
};
