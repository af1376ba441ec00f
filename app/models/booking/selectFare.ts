import connections from '#/static/seeds/connections.json';

import { zivAncillaryType } from '../cart/ancillaryTypes';
import { toWallClock } from '../trips/dates';
import type { BookingSegmentUIModel, SegmentCollection } from './BookingSegmentUIModel';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import { canKeepReturnFare } from './brandedFares';
import type { ChosenLegFare } from './FareChoiceUIModel';
import { isSelected, getAncillaryType } from './ancillarySelection';

export interface FareSelection {
  legIndex: number;
  travelersCode: string;
  segments: SegmentCollection | null;
  legFare: ChosenLegFare;
}

const getCodes = (segments: readonly BookingSegmentUIModel[] = []): string =>
  segments.map(({ segmentCode }) => segmentCode).join();

export const isFareInCart = (
  cart: BookingShoppingCartUIModel,
  { legIndex, travelersCode, segments, legFare }: FareSelection,
): boolean =>
  cart.travelersCode === travelersCode &&
  cart.getLegFareType(legIndex) === legFare.fareType &&
  cart.getSegmentCodesByLegIndex(legIndex)?.join() === getCodes(segments?.collection);

const hasConnectionTime = (arrivalTime?: string | null, departureTime?: string | null): boolean => {
  const minutes = toWallClock(departureTime)?.diff(toWallClock(arrivalTime), 'minute') ?? 0;
  return Boolean(arrivalTime) && minutes >= connections.shortestInMinutes;
};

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

const getOtherCodes = (cart: BookingShoppingCartUIModel, changedLeg: number): string[] =>
  (cart.fareChoices?.collection.toArray() ?? [])
    .filter((_, legIndex) => legIndex !== changedLeg)
    .flatMap(({ segments }) => [
      segments?.legCode,
      ...(segments?.collection ?? []).map(({ segmentCode }) => segmentCode),
    ])
    .filter((code) => typeof code === 'string');

/**
 * Puts the flights and their fare into the cart. Seats and ancillaries of the other leg stay; those
 * of this leg and of the whole trip are removed. A new outbound flight also removes a return flight
 * that leaves too early or has an incompatible fare. Returns the same cart if it already has this
 * fare.
 */
export const selectFare = (
  cart: BookingShoppingCartUIModel,
  selection: FareSelection,
): BookingShoppingCartUIModel => {
  if (isFareInCart(cart, selection)) return cart;
  const { legIndex, travelersCode, segments, legFare } = selection;
  const choice = { segments, legFare };
  const changed =
    legIndex === 0 && !canKeepReturnFlight(cart, selection)
      ? cart.setTravelersCodeAndFareChoice(travelersCode, choice)
      : cart.addFareChoice(choice, legIndex);
  const codesToKeep = getOtherCodes(changed, legIndex);
  return changed.removeTravelersSegmentChoices(codesToKeep).removeTravelersAncillaries(codesToKeep);
};

/** Ignores bridge passes, which the server adds by itself. */
const countSelections = (cart: BookingShoppingCartUIModel): number =>
  (cart.getTravelersCollection() ?? []).flatMap(({ segmentChoices, ancillaries }) => [
    ...segmentChoices.collection.filter((choice) => choice.hasSeatChoice()),
    ...ancillaries.collection.filter(
      (extra) => isSelected(extra) && getAncillaryType(extra) !== zivAncillaryType,
    ),
  ]).length;

/**
 * Returns whether this fare would remove seats or ancillaries: only those of its leg, or those of
 * the whole trip.
 */
export const getLostSelectionScope = (
  cart: BookingShoppingCartUIModel,
  fare: FareSelection,
): 'LEG' | 'TRIP' | undefined => {
  const changed = selectFare(cart, fare);
  if (countSelections(changed) >= countSelections(cart)) return undefined;
  return changed.getAllSegments().length > 1 ? 'LEG' : 'TRIP';
};
