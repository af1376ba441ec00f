import { zivAncillaryType } from '../cart/ancillaryTypes';
import { TJX } from '../trips/SegmentUIModel';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { typeOf } from './travelerExtras';

const countPasses = (travelers: readonly BookingTravelerUIModel[]): number =>
  travelers
    .flatMap(({ ancillaries }) => ancillaries.collection.toArray())
    .filter((extra) => typeOf(extra) === zivAncillaryType).length;

/** Whether the cart holds a pass over the border bridge for the whole trip. */
export const coversBridge = (
  travelers: readonly BookingTravelerUIModel[],
  numberOfLegs: number,
): boolean => {
  const passes = countPasses(travelers);
  return passes > 0 && passes === (numberOfLegs > 1 ? travelers.length * 2 : numberOfLegs);
};

/** What the confirmation is told of the passes: for the whole trip, or for some of the way. */
export const getBridgePasses = (cart: BookingShoppingCartUIModel) => {
  const travelers = cart.getNonInfantTravelersCollection() ?? [];
  const passes = countPasses(travelers);
  return {
    isZIV: coversBridge(travelers, cart.fareChoices?.collection.size ?? 0),
    isSinglePassZIV: passes > 0 && passes !== travelers.length * 2,
  };
};

/** The code of an airport as the traveller sees it: who walks over the bridge leaves from its own terminal. */
export const showAirport = (code: string, isBridgeCovered: boolean): string =>
  code === 'TIJ' && isBridgeCovered ? TJX : code;
