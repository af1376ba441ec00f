import type { StepControl } from '#/components/step';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

const MARKETS = ['mx', 'us'];

/** Whether members can pay a seat with points here: in manage booking, in some markets. */
export const canPaySeatsWithPoints = (
  storefront: string,
  { isManageBooking }: StepControl,
): boolean => isManageBooking && MARKETS.includes(storefront);

/** The points that are spoken for already when this traveller chooses a seat anew on the flight. */
export const getPointsSpentOnOtherItems = (
  travelers: readonly BookedTraveler[],
  active: number,
  segmentCode: string,
): number =>
  travelers
    .map((one, index) => (index === active ? one.removeSegmentChoice(segmentCode) : one))
    .reduce(
      (sum, one) =>
        sum + one.getTotalSegmentChoicePoints() + one.ancillaries.getTotalPointsForAllAncillaries(),
      0,
    );
