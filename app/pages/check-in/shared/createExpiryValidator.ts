import { asText, type FieldValidator } from '#/components/form/validation/fieldValidator';
import { parseStrictDate } from '#/models/forms/dateText';

/**
 * Rejects a travel document that expires before the flight. Some countries require it to be valid
 * for longer, which is not checked here. `dayField` is the form field with the date of the flight.
 */
export const createExpiryValidator =
  (dayField: string): FieldValidator =>
  (expiry, values = {}) => {
    const expiryDate = parseStrictDate(asText(expiry));
    const flightDate = parseStrictDate(asText(values[dayField]));
    return expiryDate && flightDate && expiryDate.isBefore(flightDate)
      ? 'NATIVE_PASSENGER_INFO_DOCUMENT_ENDS'
      : undefined;
  };
