import type { CartPNR } from '#/models/cart/CartPNR';
import { checkSeatBenefit, getSeatUpgradeType } from '#/models/cart/seatHelpers';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import SEATMAP_ACTIONS from '#/models/trips/seatmapActions';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

/**
 * Notices of the seat map, each shown once. The first two are for travelers with a low fare.
 */
export type SeatNotice = 'seats-on-sale' | 'seats-sold-out' | 'premium-cabin' | 'sign-in';

export const excludesSeatSelection = ({ seatSelectionType }: BookedLegUIModel): boolean =>
  seatSelectionType === SEATMAP_ACTIONS.BUY_BACK ||
  seatSelectionType === SEATMAP_ACTIONS.HIDE_SEATMAP;

interface FlightContext {
  cart: CartPNR;
  leg: BookedLegUIModel;
  segment: SegmentUIModel;
  seats: readonly SeatUIModel[];
}

const isUpgrade = ({ choice }: SeatUIModel): boolean =>
  Boolean(choice && 'type' in choice && choice.type === 'COACH_UPGRADE');

/**
 * True if a Classic fare can buy better seats. The map then already shows what a notice would say,
 * on this flight and the next ones.
 */
export const shouldSkipFareNotices = ({
  segment,
  seats,
}: Pick<FlightContext, 'segment' | 'seats'>): boolean =>
  segment.fareFamily === 'CLASSIC' && seats.some(isUpgrade);

/**
 * True if a traveler has to pay for every free seat. Their tier or company may pay for standard
 * seats.
 */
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
  // In a group, some travelers may have a seat already.
  const haveSeats = cart.travelerInfo.every(
    ({ segmentChoices }) => segmentChoices.getSelectedSeat(segment.segmentCode ?? '') !== null,
  );
  if (isAltivaLight || isAltivaOne || isUpgraded || haveSeats) return null;

  const notice = seats.length > 0 ? 'seats-on-sale' : 'seats-sold-out';
  if (fareFamily === 'BASIC') return excludesSeatSelection(leg) ? notice : null;
  return fareFamily === 'CLASSIC' && !seats.some(isUpgrade) ? notice : null;
}
