import { translatePlural } from '#/components/text';
import type { PassengerCounts } from '#/models/booking/passengerTypes';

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
