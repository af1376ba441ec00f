import { sumAmounts } from '#/models/base/money';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { SeatmapCartState } from '#/reducers/seatmap/cart';

export type SeatedTravelers = SeatmapCartState['nonInfantTravelerModelList'];

interface LegChoice {
  legCode: string;
  /** The flow has no seats to pay. */
  onlyBagsAndExtras?: boolean;
  nonInfantTravelerModelList: SeatedTravelers;
}

/** What the extras of a leg in the cart and the seats chosen on the seat map cost in money. */
export const getLegMoney = (
  cart: CartPNR,
  { legCode, onlyBagsAndExtras = false, nonInfantTravelerModelList: travelers }: LegChoice,
): number => {
  const extras = cart.getTotalPriceForAllAncillaryForTravelers(legCode);
  if (onlyBagsAndExtras) return extras;
  const seats = travelers.map((traveler) => traveler.getSegmentChoiceCurrencyTotal().total);
  return extras + sumAmounts(seats);
};

/** What the seats chosen on the seat map cost in points, which no booking takes for a seat. */
export const getSeatPoints = (travelers: SeatedTravelers): number =>
  travelers.reduce(
    (sum, traveler) =>
      sum +
      ('getTotalSegmentChoicePoints' in traveler ? traveler.getTotalSegmentChoicePoints() : 0),
    0,
  );
