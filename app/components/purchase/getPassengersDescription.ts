import { translatePlural } from '#/components/text';
import {
  PASSENGER_TYPES,
  type PassengerCounts,
  type PassengerType,
} from '#/models/booking/passengerTypes';

export const PASSENGER_COUNT_TEXTS = {
  ADULT: 'NATIVE_NUMBER_OF_ADULTS',
  CHILD: 'NATIVE_NUMBER_OF_CHILDREN',
  INFANT: 'NATIVE_NUMBER_OF_INFANTS',
} as const satisfies Record<PassengerType, string>;

/** Returns a text such as "2 adultos, 1 niño". */
export const getPassengersDescription = (counts: PassengerCounts, separator = ', '): string =>
  PASSENGER_TYPES.filter((type) => counts[type] > 0)
    .map((type) => translatePlural(PASSENGER_COUNT_TEXTS[type], counts[type]))
    .join(separator);
