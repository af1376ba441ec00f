/*
 * Chooses the autofill value for a form field from the last part of its name, with a fixed table
 * as the only source. It also defines the attributes that are written to a browser's input element
 * separately.
 */
import type { TextInputProps } from 'react-native';

export type AutoComplete = TextInputProps['autoComplete'];

/** Attributes for the browser's input element that `TextInput` does not set. */
export interface InputNodeAttributes {
  isPaymentInput?: boolean;
  autoComplete?: AutoComplete;
}

/** Keys are the last part of a field's name: "firstName" for "billing.firstName". */
const autoCompleteByField: Readonly<Record<string, AutoComplete>> = {
  firstName: 'given-name',
  middleName: 'additional-name',
  lastName: 'family-name',
  email: 'email',
  billingEmail: 'email',
  phoneNumber: 'tel-national',
  ccNumber: 'cc-number',
  cardNumber: 'cc-number',
  expiryDate: 'cc-exp',
  expirationDate: 'cc-exp',
  cvc: 'cc-csc',
  cardHolderName: 'cc-name',
  nameOnCard: 'cc-name',
  addressOne: 'address-line1',
  addressStreet: 'address-line1',
  addressTwo: 'address-line2',
  addressApartment: 'address-line2',
  city: 'postal-address-locality',
  addressCity: 'postal-address-locality',
  zipCode: 'postal-code',
  addressZip: 'postal-code',
  dateOfBirth: 'birthdate-full',
  accountNumber: 'username',
  password: 'current-password',
  confirmPassword: 'new-password',
};

/**
 * Without a dot, `lastIndexOf` returns -1, so the slice starts at 0 and keeps the whole name.
 * "billing.zipCode" gives "postal-code", and "nickname" gives "off".
 */
export const getAutoComplete = (name: string): AutoComplete =>
  autoCompleteByField[name.slice(name.lastIndexOf('.') + 1)] ?? 'off';
