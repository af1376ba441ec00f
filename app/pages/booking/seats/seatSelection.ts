import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { isReturnFareAllowed } from '#/models/booking/brandedFares';
import type { SegmentChoiceUIModel } from '#/models/booking/SegmentChoiceUIModel';
import type { SeatmapCollectionUIModel, SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import type { FareBeforeSeat } from '#/reducers/bookingState';

type Traveler = BookingTravelerUIModel;

/** A fare that includes a seat with more room for the legs. */
export const isQvPlusFare = (fareType?: string | null): boolean =>
  fareType === 'COACH_QV' || fareType === 'COACH_AF';

interface SeatOccupancy {
  travelers: readonly Traveler[];
  /** By the id of who carries them. */
  assignedInfants: Readonly<Record<string, string>>;
  holders: Readonly<Record<string, number>>;
}

/** A free seat of the fare for each traveller who has none: never one that asks something of its passenger. */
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
  const seated = Object.values(holders);
  return travelers.flatMap(({ id }, index) => {
    if (seated.includes(index)) return [];
    const carriesInfant = id !== null && id in assignedInfants;
    const place = free.findIndex(({ noInfant }) => !(noInfant && carriesInfant));
    return place < 0 ? [] : [{ index, seat: free.splice(place, 1)[0]! }];
  });
}

/** The cart with the seats that its fares allow: after a change of fare some lie in another cabin. */
export function withAllowedSeats(
  cart: BookingShoppingCartUIModel,
  seatmaps: SeatmapCollectionUIModel,
): BookingShoppingCartUIModel {
  const codes = cart.getSegmentCodesForSeatmap() ?? [];
  const isElsewhere = ({ segmentCode, seat }: SegmentChoiceUIModel): boolean => {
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
      .filter(isElsewhere)
      .reduce((rest, { segmentCode }) => rest.removeSegmentChoice(segmentCode ?? ''), traveler),
  );
  return cart.updateNonInfantTravelers(travelers);
}

/**
 * The cart with the earlier fare of a leg, where one of its seats has brought a better one and the last seat has gone.
 * The better one stays where a way back was chosen since that doesn't go with the earlier one.
 */
export function withFareBeforeSeats(
  cart: BookingShoppingCartUIModel,
  leg: number,
  faresBefore: readonly FareBeforeSeat[] = [],
): BookingShoppingCartUIModel | undefined {
  const findBefore = (place: number) => {
    const legCode = cart.fareChoices?.collection.get(place)?.segments?.legCode;
    return faresBefore.find((one) => one.legCode === legCode);
  };
  const before = findBefore(leg);
  const [wayOut, wayBack] = [0, 1].map(
    (place) => findBefore(place)?.fare.fareType ?? cart.getLegFareType(place),
  );
  const isInUse = cart
    .getSegmentCodesByLegIndex(leg)
    ?.some((flight) =>
      cart
        .getNonInfantTravelersCollection()
        ?.some((traveler) => traveler.hasSeatChoiceForSegment(flight ?? '')),
    );
  const fits = !wayBack || isReturnFareAllowed(wayBack, wayOut);
  return before && !isInUse && fits ? cart.changeLegFare(before.fare, leg) : undefined;
}
