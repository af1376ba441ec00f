import { KeyboardTypes } from '../keyboardTypes';
import {
  formInputTransformerExpireDate,
  formOutputTransformerExpireDate,
  normalizeExpiry,
} from '../validation/transformers';

/** How the month and year are typed until which a card is good. */
export const expiryInput = {
  keyboardType: KeyboardTypes.NUMERIC,
  inputTransformer: formInputTransformerExpireDate,
  outputTransformer: formOutputTransformerExpireDate,
  normalizeText: normalizeExpiry,
};
