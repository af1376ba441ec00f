import type { CartPNR } from '#/models/cart/CartPNR';
import { checkSeatBenefit, getSeatUpgradeType } from '#/models/cart/seatHelpers';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import SEATMAP_ACTIONS from '#/models/trips/seatmapActions';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

/**
 * What the map tells once: to the lower fares, before they choose, that seats are on sale or that none is left; to all
 * that the cabin in front is on sale.
 */
export type SeatNotice = 'choose' | 'full' | 'front';

/** Whether a seat of one's own choice is no part of the fare. */
export const excludesSeatChoice = ({ seatSelectionType }: BookedLegUIModel): boolean =>
  seatSelectionType === SEATMAP_ACTIONS.BUY_BACK ||
  seatSelectionType === SEATMAP_ACTIONS.HIDE_SEATMAP;

interface FlightContext {
  cart: CartPNR;
  leg: BookedLegUIModel;
  segment: SegmentUIModel;
  /** Those that are free. */
  seats: readonly SeatUIModel[];
}

const isUpgrade = ({ choice }: SeatUIModel): boolean =>
  Boolean(choice && 'type' in choice && choice.type === 'COACH_UPGRADE');

/** Where a Classic fare finds better seats on sale, the map says all that a notice would, on this flight and the next. */
export const shouldSkipFareNotices = ({
  segment,
  seats,
}: Pick<FlightContext, 'segment' | 'seats'>): boolean =>
  segment.fareFamily === 'CLASSIC' && seats.some(isUpgrade);

/** Whether somebody pays whichever seat they choose. Level or company may give the plain ones. */
export const isSeatSelectionCharged = ({
  cart,
  seats,
}: Pick<FlightContext, 'cart' | 'seats'>): boolean =>
  cart.travelerInfo.some((traveler) =>
    seats.every(({ choice }) => {
      const type = choice && getSeatUpgradeType(choice);
      return type && !checkSeatBenefit(traveler, type);
    }),
  );

export function getFareNotice({ cart, leg, segment, seats }: FlightContext): SeatNotice | null {
  const { fareFamily, isAltivaLight, isAltivaOne } = segment;
  const isUpgraded = cart.travelerInfo.some(
    (traveler) =>
      traveler.isBookedInPremiumCabin(segment.segmentCode) ||
      traveler.ancillaries.items.some((item) => Boolean(item.isCabinUpgradeAncillary)),
  );
  // Of a party only some may choose now.
  const haveSeats = cart.travelerInfo.every(
    ({ segmentChoices }) => segmentChoices.getSelectedSeat(segment.segmentCode ?? '') !== null,
  );
  if (isAltivaLight || isAltivaOne || isUpgraded || haveSeats) return null;

  const notice = seats.length > 0 ? 'choose' : 'full';
  if (fareFamily === 'BASIC') return excludesSeatChoice(leg) ? notice : null;
  return fareFamily === 'CLASSIC' && !seats.some(isUpgrade) ? notice : null;
}
