import { zivAncillaryType } from '../cart/ancillaryTypes';
import type { BookingSegmentUIModel, SegmentCollection } from './BookingSegmentUIModel';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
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

const getOtherCodes = (cart: BookingShoppingCartUIModel, changedLeg: number): string[] =>
  (cart.fareChoices?.collection.toArray() ?? [])
    .filter((_, legIndex) => legIndex !== changedLeg)
    .flatMap(({ segments }) => [
      segments?.legCode,
      ...(segments?.collection ?? []).map(({ segmentCode }) => segmentCode),
    ])
    .filter((code) => typeof code === 'string');

/**
 * Puts the flights and their fare into the cart. A new outbound flight removes everything else. A
 * new return flight removes its own seats and ancillaries, and those of the whole trip. Returns the
 * same cart if it already has this fare.
 */
export const selectFare = (
  cart: BookingShoppingCartUIModel,
  selection: FareSelection,
): BookingShoppingCartUIModel => {
  if (isFareInCart(cart, selection)) return cart;
  const { legIndex, travelersCode, segments, legFare } = selection;
  const choice = { segments, legFare };
  const changed =
    legIndex === 0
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
