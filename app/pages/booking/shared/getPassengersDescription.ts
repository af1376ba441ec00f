import { translatePlural } from '#/components/text';
import type { PassengerCounts } from '#/models/booking/searchCodes';

/** "2 adultos, 1 niño": who flies, by kind. */
export const getPassengersDescription = (
  { ADULT, CHILD, INFANT }: PassengerCounts,
  joint = ', ',
): string =>
  [
    ADULT > 0 && translatePlural('NATIVE_NUMBER_OF_ADULTS', ADULT),
    CHILD > 0 && translatePlural('NATIVE_NUMBER_OF_CHILDREN', CHILD),
    INFANT > 0 && translatePlural('NATIVE_NUMBER_OF_INFANTS', INFANT),
  ]
    .filter(Boolean)
    .join(joint);
