import { KeyboardTypes } from '../keyboardTypes';
import {
  formUICreditCardInputTransformer,
  formUICreditCardOutputTransformer,
} from '../validation/transformers';

export const cardNumberInput = {
  keyboardType: KeyboardTypes.NUMERIC,
  inputTransformer: formUICreditCardInputTransformer,
  outputTransformer: formUICreditCardOutputTransformer,
};
