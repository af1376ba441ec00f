import { zivAncillaryType } from '../cart/ancillaryTypes';
import { TJX } from '../trips/SegmentUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { typeOf } from './travelerExtras';

/** Whether the cart holds a pass over the border bridge for the whole trip. */
export const coversBridge = (
  travelers: readonly BookingTravelerUIModel[],
  numberOfLegs: number,
): boolean => {
  const passes = travelers
    .flatMap(({ ancillaries }) => ancillaries.collection.toArray())
    .filter((extra) => typeOf(extra) === zivAncillaryType).length;
  return passes > 0 && passes === (numberOfLegs > 1 ? travelers.length * 2 : numberOfLegs);
};

/** The code of an airport as the traveller sees it: who walks over the bridge leaves from its own terminal. */
export const showAirport = (code: string, isBridgeCovered: boolean): string =>
  code === 'TIJ' && isBridgeCovered ? TJX : code;
