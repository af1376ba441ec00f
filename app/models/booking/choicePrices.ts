import { sumAmounts } from '../base/money';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { priceOfHeld, priceOfKit } from './extraPrices';
import { sumSeats } from './seatPrices';
import { findOption } from './travelerExtras';

const sumExtras = (traveler: BookingTravelerUIModel): number => {
  const { collection } = traveler.ancillaries;
  return sumAmounts(
    collection.toArray().map((extra) => {
      if (extra.options?.length) return priceOfKit(extra).total;
      // A part of a kit is paid there.
      const isPart = extra.ancillary && findOption(collection, extra.ancillary);
      return isPart ? 0 : priceOfHeld(extra, traveler);
    }),
  );
};

/** What the seats and extras of these travellers cost by their price tags. */
export const sumChoices = (travelers: readonly BookingTravelerUIModel[]): number =>
  sumAmounts([sumSeats(travelers), ...travelers.map(sumExtras)]);
