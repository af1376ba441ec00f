import { asText, type FieldValidator } from '#/components/form/validation/fieldValidator';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { parseStrictDate } from '#/models/forms/dateText';

/**
 * Nobody flies with such a paper, whatever a country makes of one that ends soon after the trip. The form holds the
 * day of the flight in `dayField`.
 */
export const createExpiryValidator =
  (
    dayField: string,
    text: TranslationKey = 'NATIVE_PASSENGER_INFO_DOCUMENT_ENDS',
  ): FieldValidator =>
  (expiry, values = {}) => {
    const end = parseStrictDate(asText(expiry));
    const day = parseStrictDate(asText(values[dayField]));
    return end && day && end.isBefore(day) ? text : undefined;
  };
