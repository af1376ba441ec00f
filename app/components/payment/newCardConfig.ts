import type { CountryInfo } from '#/models/forms/countries';
import { getCardType } from '#/models/profile/cardHelpers';

import * as card from '../form/cards/creditCardConfig';
import { asText, type FieldValidator } from '../form/validation/fieldValidator';
import { fieldValidators } from '../form/validation/fieldValidators';
import { type FormSchema, toSchemaTest } from '../form/validation/schema';

export const defaultValues = { ...card.defaultValues, cvc: '', saveCard: undefined };

const { email, billingAddress, phone, saveCard } = defaultValues;
/** Replaces the billing fields in a form that doesn't ask for them. */
export const emptyBilling = { email, billingAddress, phone, saveCard };

/**
 * The brand is derived from the number, so the result doesn't depend on which field was filled in
 * first.
 */
const validateSecurityCode: FieldValidator = (code, { ccNumber } = {}) =>
  fieldValidators.cvc(code, { cardType: getCardType(asText(ccNumber)) });

export const getValidationSchema = (
  countryContent: readonly CountryInfo[],
  { hasBilling }: { hasBilling: boolean },
): FormSchema => {
  const { ccNumber, cardHolderName, expiryDate, ...billing } =
    card.getValidationSchema(countryContent);
  const cardSchema = {
    ccNumber,
    cardHolderName,
    expiryDate,
    cvc: toSchemaTest(validateSecurityCode)(card.names.cvc),
  };
  if (!hasBilling) return cardSchema;
  return { ...cardSchema, ...billing };
};
