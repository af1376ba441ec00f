import type { BookingSegmentUIModel, SegmentCollection } from './BookingSegmentUIModel';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { ChosenLegFare } from './FareChoiceUIModel';

export interface TakenFare {
  /** The leg of the trip, from 0. */
  legIndex: number;
  /** Who flies, such as A2_C1_I0_PH0_PC0. */
  travelersCode: string;
  segments: SegmentCollection | null;
  legFare: ChosenLegFare;
}

const getCodes = (segments: readonly BookingSegmentUIModel[] = []): string =>
  segments.map(({ segmentCode }) => segmentCode).join();

/** Whether the cart has this flight with this fare for its leg. */
export const holdsFare = (
  cart: BookingShoppingCartUIModel,
  { legIndex, travelersCode, segments, legFare }: TakenFare,
): boolean =>
  cart.travelersCode === travelersCode &&
  cart.getLegFareType(legIndex) === legFare.fareType &&
  cart.getSegmentCodesByLegIndex(legIndex)?.join() === getCodes(segments?.collection);

/**
 * Puts a flight with its fare into the cart. The first leg begins the trip anew; seats and extras that were
 * chosen for another flight or fare go. A cart that holds the fare already stays the very same.
 */
export const takeFare = (
  cart: BookingShoppingCartUIModel,
  taken: TakenFare,
): BookingShoppingCartUIModel => {
  if (holdsFare(cart, taken)) return cart;
  const { legIndex, travelersCode, segments, legFare } = taken;
  const choice = { segments, legFare };
  const changed =
    legIndex === 0
      ? cart.setTravelersCodeAndFareChoice(travelersCode, choice)
      : cart.addFareChoice(choice, legIndex);
  return changed.removeTravelersSegmentChoices().removeTravelersAncillaries();
};
