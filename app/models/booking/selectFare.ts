import connections from '#/static/seeds/connections.json';

import { zivAncillaryType } from '../cart/ancillaryTypes';
import { toWallClock } from '../trips/dates';
import type { BookingSegmentUIModel, SegmentCollection } from './BookingSegmentUIModel';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import { canKeepReturnFare } from './brandedFares';
import type { ChosenLegFare } from './FareChoiceUIModel';
import { isSelected, getAncillaryType } from './ancillarySelection';

export interface FareSelection {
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
export const isFareInCart = (
  cart: BookingShoppingCartUIModel,
  { legIndex, travelersCode, segments, legFare }: FareSelection,
): boolean =>
  cart.travelersCode === travelersCode &&
  cart.getLegFareType(legIndex) === legFare.fareType &&
  cart.getSegmentCodesByLegIndex(legIndex)?.join() === getCodes(segments?.collection);

/** Whether there is time to check in and board again after landing. */
const hasConnectionTime = (lands?: string | null, leavesAgain?: string | null): boolean => {
  const minutes = toWallClock(leavesAgain)?.diff(toWallClock(lands), 'minute') ?? 0;
  return Boolean(lands) && minutes >= connections.shortestInMinutes;
};

/** Whether the way back in the cart can still be flown, and at its fare, after another way out. */
const canKeepReturnFlight = (
  cart: BookingShoppingCartUIModel,
  { travelersCode, segments, legFare }: FareSelection,
): boolean =>
  cart.travelersCode === travelersCode &&
  canKeepReturnFare(cart.getLegFareType(1), legFare.fareType) &&
  hasConnectionTime(
    segments?.collection.at(-1)?.arrivalDateTime,
    cart.fareChoices?.getSegment(1, 0)?.departureDateTime,
  );

/** The legs, and their segments, that stay when this one changes. */
const getOtherCodes = (cart: BookingShoppingCartUIModel, changedLeg: number): string[] =>
  (cart.fareChoices?.collection.toArray() ?? [])
    .filter((_, legIndex) => legIndex !== changedLeg)
    .flatMap(({ segments }) => [
      segments?.legCode,
      ...(segments?.collection ?? []).map(({ segmentCode }) => segmentCode),
    ])
    .filter((code) => typeof code === 'string');

/**
 * Puts a flight with its fare into the cart. Seats and extras of the other leg stay; those of the changed one and of
 * the whole trip go. Another way out begins the trip anew where the way back does not fit it. A cart that holds the
 * fare already stays the very same.
 */
export const selectFare = (
  cart: BookingShoppingCartUIModel,
  taken: FareSelection,
): BookingShoppingCartUIModel => {
  if (isFareInCart(cart, taken)) return cart;
  const { legIndex, travelersCode, segments, legFare } = taken;
  const choice = { segments, legFare };
  const changed =
    legIndex === 0 && !canKeepReturnFlight(cart, taken)
      ? cart.setTravelersCodeAndFareChoice(travelersCode, choice)
      : cart.addFareChoice(choice, legIndex);
  const kept = getOtherCodes(changed, legIndex);
  return changed.removeTravelersSegmentChoices(kept).removeTravelersAncillaries(kept);
};

/** Seats and extras; the airline gives bridge passes by itself. */
const countSelections = (cart: BookingShoppingCartUIModel): number =>
  (cart.getTravelersCollection() ?? []).flatMap(({ segmentChoices, ancillaries }) => [
    ...segmentChoices.collection.filter((choice) => choice.hasSeatChoice()),
    ...ancillaries.collection.filter(
      (extra) => isSelected(extra) && getAncillaryType(extra) !== zivAncillaryType,
    ),
  ]).length;

/** Whether seats or extras have gone from a cart that was changed. */
export const hasFewerSelections = (
  changed: BookingShoppingCartUIModel,
  before: BookingShoppingCartUIModel,
): boolean => countSelections(changed) < countSelections(before);

/** Whether seats or extras go when this fare is taken: those of its leg, or all of the trip. */
export const getLostSelectionScope = (
  cart: BookingShoppingCartUIModel,
  fare: FareSelection,
): 'LEG' | 'TRIP' | undefined => {
  const changed = selectFare(cart, fare);
  if (!hasFewerSelections(changed, cart)) return undefined;
  return changed.getAllSegments().length > 1 ? 'LEG' : 'TRIP';
};
