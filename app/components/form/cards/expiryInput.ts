import { KeyboardTypes } from '../keyboardTypes';
import {
  formInputTransformerExpireDate,
  formOutputTransformerExpireDate,
  normalizeExpiry,
} from '../validation/transformers';

export const expiryInput = {
  keyboardType: KeyboardTypes.NUMERIC,
  inputTransformer: formInputTransformerExpireDate,
  outputTransformer: formOutputTransformerExpireDate,
  normalizeText: normalizeExpiry,
};
