import { isSameAncillary, isSelected } from '#/models/booking/ancillarySelection';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { isReturnFareAllowed } from '#/models/booking/brandedFares';
import type { SegmentChoiceUIModel } from '#/models/booking/SegmentChoiceUIModel';
import type { TravelerAncillaryUIModel } from '#/models/booking/TravelerAncillaryUIModel';
import { replaceSeats, toSelectedSeats } from '#/models/booking/selectedSeats';
import type { SeatmapCollectionUIModel, SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import type { FareBeforeSeat } from '#/reducers/bookingState';

type Traveler = BookingTravelerUIModel;

/** These fares include a seat with more legroom. */
export const isQvPlusFare = (fareType?: string | null): boolean =>
  fareType === 'COACH_QV' || fareType === 'COACH_AF';

interface SeatOccupancy {
  travelers: readonly Traveler[];
  assignedInfants: Readonly<Record<string, string>>;
  holders: Readonly<Record<string, number>>;
}

/**
 * Returns a free seat of the fare for each traveler without one. Exit rows are left out, as they
 * have conditions.
 */
export function assignSeats(
  seatmap: SeatmapUIModel,
  { travelers, assignedInfants, holders }: SeatOccupancy,
): { index: number; seat: SeatUIModel }[] {
  const free = seatmap.sections
    .flatMap(({ rows }) => rows.flatMap(({ seats }) => seats))
    .filter(
      ({ status, seatChoiceClass, choice, code }) =>
        status === 'AVAILABLE' &&
        seatChoiceClass === 'SeatChoiceUpsell' &&
        !choice?.isExitRowSeat &&
        holders[code] === undefined,
    );
  const seatedTravelers = Object.values(holders);
  return travelers.flatMap(({ id }, index) => {
    if (seatedTravelers.includes(index)) return [];
    const carriesInfant = id !== null && id in assignedInfants;
    const seatIndex = free.findIndex(({ noInfant }) => !(noInfant && carriesInfant));
    return seatIndex < 0 ? [] : [{ index, seat: free.splice(seatIndex, 1)[0]! }];
  });
}

export function withAllowedSeats(
  cart: BookingShoppingCartUIModel,
  seatmaps: SeatmapCollectionUIModel,
): BookingShoppingCartUIModel {
  const codes = cart.getSegmentCodesForSeatmap() ?? [];
  const isNotAllowed = ({ segmentCode, seat }: SegmentChoiceUIModel): boolean => {
    const sections: readonly string[] = cart.getAvailableSelectingFares(codes.indexOf(segmentCode));
    const section = seatmaps
      .getSeatmapsByLeg([segmentCode ?? ''])[0]
      ?.sections.find(({ rows }) =>
        rows.some(({ seats }) => seats.some(({ code }) => code === seat?.code)),
      );
    return section !== undefined && !sections.includes(section.code);
  };
  const travelers = (cart.getNonInfantTravelersCollection() ?? []).map((traveler) =>
    traveler.segmentChoices.collection
      .filter(isNotAllowed)
      .reduce(
        (updatedTraveler, { segmentCode }) =>
          updatedTraveler.removeSegmentChoice(segmentCode ?? ''),
        traveler,
      ),
  );
  return cart.updateNonInfantTravelers(travelers);
}

/** Returns the seats and ancillaries that the travelers no longer have in `after`. */
export const findRemovedSelections = (
  before: BookingShoppingCartUIModel,
  after: BookingShoppingCartUIModel,
): FareBeforeSeat['removed'] => {
  const travelers = before.getTravelersCollection() ?? [];
  const findAfter = (travelerId: string | null) =>
    after.getTravelersCollection()?.find(({ id }) => id === travelerId);
  return {
    seats: toSelectedSeats(travelers).filter(
      ({ travelerId, segmentCode }) => !findAfter(travelerId)?.hasSeatChoiceForSegment(segmentCode),
    ),
    ancillaries: Object.fromEntries(
      travelers.map((traveler) => {
        const kept = findAfter(traveler.id)?.getAncillaries().filter(isSelected) ?? [];
        const isRemoved = (extra: TravelerAncillaryUIModel) =>
          isSelected(extra) && !kept.some((other) => isSameAncillary(other, extra));
        return [traveler.indexId, traveler.getAncillaries().filter(isRemoved)];
      }),
    ),
  };
};

/**
 * Returns the cart with the previous fare of a leg and everything that the better fare has removed,
 * if a premium seat had upgraded it and no traveler has a seat on the leg any more. Returns
 * undefined if the fare must stay, also because the return fare cannot be combined with the previous
 * one.
 */
export function withFareBeforeSeats(
  cart: BookingShoppingCartUIModel,
  legIndex: number,
  previousFares: readonly FareBeforeSeat[] = [],
): BookingShoppingCartUIModel | undefined {
  const findPreviousFare = (index: number) => {
    const legCode = cart.fareChoices?.collection.get(index)?.segments?.legCode;
    return previousFares.find((previous) => previous.legCode === legCode);
  };
  const previousFare = findPreviousFare(legIndex);
  // The outbound fare stays when that of the return flight changes back.
  const outboundFareType = legIndex === 0 ? previousFare?.fare.fareType : cart.getLegFareType(0);
  const returnFareType = findPreviousFare(1)?.fare.fareType ?? cart.getLegFareType(1);
  const hasSeats = cart
    .getSegmentCodesByLegIndex(legIndex)
    ?.some((flight) =>
      cart
        .getNonInfantTravelersCollection()
        ?.some((traveler) => traveler.hasSeatChoiceForSegment(flight ?? '')),
    );
  const canBeCombined = !returnFareType || isReturnFareAllowed(returnFareType, outboundFareType);
  if (!previousFare || hasSeats || !canBeCombined) return undefined;
  const { seats = [], ancillaries = {} } = previousFare.removed ?? {};
  const seatsOnOtherLegs = toSelectedSeats(cart.getNonInfantTravelersCollection() ?? []);
  return replaceSeats(cart, [...seatsOnOtherLegs, ...seats])
    .setMultipleAncillariesToMultipleTravelers(ancillaries, cart.isFareLockOfferSelected)
    .changeLegFare(previousFare.fare, legIndex);
}
