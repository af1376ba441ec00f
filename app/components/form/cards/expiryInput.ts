import { KeyboardTypes } from '../keyboardTypes';
import {
  formInputTransformerExpireDate,
  formOutputTransformerExpireDate,
  normalizeExpiry,
} from '../validation/transformers';

/** Props of a field for a card's expiry date. */
export const expiryInput = {
  keyboardType: KeyboardTypes.NUMERIC,
  inputTransformer: formInputTransformerExpireDate,
  outputTransformer: formOutputTransformerExpireDate,
  normalizeText: normalizeExpiry,
};
