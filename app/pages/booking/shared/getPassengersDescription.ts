import { translatePlural } from '#/components/text';
import type { PassengerCounts } from '#/models/booking/passengerTypes';

/** Returns a text such as "2 adultos, 1 niño". */
export const getPassengersDescription = (
  { ADULT, CHILD, INFANT }: PassengerCounts,
  separator = ', ',
): string =>
  [
    ADULT > 0 && translatePlural('NATIVE_NUMBER_OF_ADULTS', ADULT),
    CHILD > 0 && translatePlural('NATIVE_NUMBER_OF_CHILDREN', CHILD),
    INFANT > 0 && translatePlural('NATIVE_NUMBER_OF_INFANTS', INFANT),
  ]
    .filter(Boolean)
    .join(separator);
