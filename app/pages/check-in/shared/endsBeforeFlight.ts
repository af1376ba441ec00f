import { asText, type FieldValidator } from '#/components/form/validation/fieldValidator';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { readDate } from '#/models/forms/dateText';

/**
 * Nobody flies with such a paper, whatever a country makes of one that ends soon after the trip. The form holds the
 * day of the flight in `dayField`.
 */
export const endsBeforeFlight =
  (
    dayField: string,
    text: TranslationKey = 'NATIVE_PASSENGER_INFO_DOCUMENT_ENDS',
  ): FieldValidator =>
  (expiry, values = {}) => {
    const end = readDate(asText(expiry));
    const day = readDate(asText(values[dayField]));
    return end && day && end.isBefore(day) ? text : undefined;
  };
