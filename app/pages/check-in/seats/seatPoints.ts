import type { StepControl } from '#/components/step';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

const MARKETS = ['mx', 'us'];

export const canPaySeatsWithPoints = (
  storefront: string,
  { isManageBooking }: StepControl,
): boolean => isManageBooking && MARKETS.includes(storefront);

/**
 * Returns the points that the cart already uses, without the seat that the active traveler is
 * replacing.
 */
export const getPointsSpentOnOtherItems = (
  travelers: readonly BookedTraveler[],
  currentTravelerIndex: number,
  segmentCode: string,
): number =>
  travelers
    .map((traveler, index) =>
      index === currentTravelerIndex ? traveler.removeSegmentChoice(segmentCode) : traveler,
    )
    .reduce(
      (sum, traveler) =>
        sum +
        traveler.getTotalSegmentChoicePoints() +
        traveler.ancillaries.getTotalPointsForAllAncillaries(),
      0,
    );
