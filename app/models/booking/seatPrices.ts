import { sumAmounts } from '../base/money';
import { SeatUpgradeTypes } from '../cart/seatClasses';
import { checkSeatBenefit, isSubjectToFee } from '../cart/seatHelpers';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import type { SegmentChoiceUIModel } from './SegmentChoiceUIModel';

type Traveler = Pick<BookingTravelerUIModel, 'benefit'>;

export const getSeatChoicePrice = (
  traveler: Traveler,
  choice: SegmentChoiceUIModel | null | undefined,
): number => {
  const seat = choice?.seat;
  // The fare that comes with a seat in the premium cabin includes its price.
  if (seat && 'upsell' in seat) return 0;
  const hasFee = isSubjectToFee(seat);
  const upgradeType = hasFee
    ? SeatUpgradeTypes.SEAT_SELECTION_FEE
    : seat && 'type' in seat && seat.type;
  if (upgradeType && checkSeatBenefit(traveler, upgradeType)) return 0;
  const fee = hasFee ? choice?.seatSelectionFee?.total : undefined;
  return fee ?? choice?.getUpgradeCurrencyTotal()?.total ?? 0;
};

export const sumSeatPrices = (travelers: Iterable<BookingTravelerUIModel>): number =>
  sumAmounts(
    [...travelers].flatMap((traveler) =>
      traveler.segmentChoices.collection
        .toArray()
        .map((choice) => getSeatChoicePrice(traveler, choice)),
    ),
  );
