import { sumAmounts } from '../base/money';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { getAncillaryPrice, getKitPrice } from './ancillaryPrices';
import { sumSeatPrices } from './seatPrices';
import { findOption } from './ancillarySelection';

const sumAncillaryPrices = (traveler: BookingTravelerUIModel): number => {
  const { collection } = traveler.ancillaries;
  return sumAmounts(
    collection.toArray().map((extra) => {
      if (extra.options?.length) return getKitPrice(extra).total;
      // The price of the kit includes its parts.
      const isPart = extra.ancillary && findOption(collection, extra.ancillary);
      return isPart ? 0 : getAncillaryPrice(extra, traveler);
    }),
  );
};

export const sumSelectionPrices = (travelers: readonly BookingTravelerUIModel[]): number =>
  sumAmounts([sumSeatPrices(travelers), ...travelers.map(sumAncillaryPrices)]);
