import { CardTypes } from '#/models/forms/cards';
import { MAX_EMAIL_LENGTH } from '../validation/contactValidators';
import type { FormSchema } from '../validation/schema';
import { validationTests } from '../validation/validationTests';
import * as creditCard from './creditCardConfig';

export const keys = { cardCode: 'cardCode', expiryDate: 'expiryDate', email: 'email' } as const;

const { ccNumber: cardCodeLabel, expiryDate: expiryLabel, email: emailLabel } = creditCard.labels;
export const labels = { cardCode: cardCodeLabel, expiryDate: expiryLabel, email: emailLabel };

export const placeholders = {
  cardCode: creditCard.placeholders.ccNumber,
  expiryDate: creditCard.placeholders.expiryDate,
  email: creditCard.placeholders.email,
};

export const max = { cardCode: 19, expiryDate: 5, email: MAX_EMAIL_LENGTH };

export const disabledKeys = { cardCode: false, expiryDate: false, email: false };

export const defaultValues = {
  lookupType: CardTypes.UATP,
  cardCode: '',
  expiryDate: '',
  email: '',
};

export const validationSchema = (): FormSchema => ({
  cardCode: validationTests.yupgiftCardNumber(keys.cardCode),
  expiryDate: validationTests.yupexpirationDate(keys.expiryDate),
  email: validationTests.yupEmailTest(keys.email),
});
