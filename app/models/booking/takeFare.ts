import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { SegmentCollection } from './BookingSegmentUIModel';
import type { ChosenLegFare } from './FareChoiceUIModel';

export interface TakenFare {
  /** The leg of the trip, from 0. */
  legIndex: number;
  /** Who flies, such as A2_C1_I0_PH0_PC0. */
  travelersCode: string;
  segments: SegmentCollection | null;
  legFare: ChosenLegFare;
}

/**
 * Puts a flight with its fare into the cart. The first leg begins the trip anew; seats and extras that were
 * chosen for another flight or fare go.
 */
export const takeFare = (
  cart: BookingShoppingCartUIModel,
  { legIndex, travelersCode, segments, legFare }: TakenFare,
): BookingShoppingCartUIModel => {
  const codesOf = (taken: typeof segments) =>
    taken?.collection.map(({ segmentCode }) => segmentCode).join();
  const before = cart.fareChoices?.collection.get(legIndex);
  const isTheSame =
    before !== undefined &&
    cart.travelersCode === travelersCode &&
    codesOf(before.segments) === codesOf(segments) &&
    before.legFare?.fareType === legFare.fareType;
  if (isTheSame) return cart;
  const choice = { segments, legFare };
  const changed =
    legIndex === 0
      ? cart.setTravelersCodeAndFareChoice(travelersCode, choice)
      : cart.addFareChoice(choice, legIndex);
  return changed.removeTravelersSegmentChoices().removeTravelersAncillaries();
};
