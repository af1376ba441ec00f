import { asText, type FieldValidator } from '#/components/form/validation/fieldValidator';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { parseStrictDate } from '#/models/forms/dateText';

/**
 * Rejects a travel document that expires before the flight. Some countries require it to be valid
 * for longer, which is not checked here. `dayField` is the form field with the date of the flight.
 */
export const createExpiryValidator =
  (
    dayField: string,
    text: TranslationKey = 'NATIVE_PASSENGER_INFO_DOCUMENT_ENDS',
  ): FieldValidator =>
  (expiry, values = {}) => {
    const expiryDate = parseStrictDate(asText(expiry));
    const flightDate = parseStrictDate(asText(values[dayField]));
    return expiryDate && flightDate && expiryDate.isBefore(flightDate) ? text : undefined;
  };
