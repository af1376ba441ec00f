import { formatDateInput, padDateParts, toStoredDate } from '#/models/forms/dateText';

import { KeyboardTypes } from '../keyboardTypes';
import { asText } from '../validation/fieldValidator';

export const dateInput = {
  keyboardType: KeyboardTypes.NUMERIC,
  autoCorrect: false,
  inputTransformer: (value: unknown): string => formatDateInput(asText(value)),
  outputTransformer: toStoredDate,
  normalizeText: padDateParts,
};
