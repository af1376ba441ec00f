import { sumAmounts } from '../base/money';
import { SeatUpgradeTypes } from '../cart/seatClasses';
import { checkSeatBenefit, isSubjectToFee } from '../cart/seatHelpers';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import type { SegmentChoiceUIModel } from './SegmentChoiceUIModel';

type Traveler = Pick<BookingTravelerUIModel, 'benefit'>;

/** What a chosen seat costs the traveller, whose tier may give it. */
export const getSeatChoicePrice = (
  traveler: Traveler,
  choice: SegmentChoiceUIModel | null | undefined,
): number => {
  const seat = choice?.seat;
  // One in front is paid with the fare that it has brought.
  if (seat && 'upsell' in seat) return 0;
  const hasFee = isSubjectToFee(seat);
  const soldAs = hasFee ? SeatUpgradeTypes.SEAT_SELECTION_FEE : seat && 'type' in seat && seat.type;
  if (soldAs && checkSeatBenefit(traveler, soldAs)) return 0;
  const fee = hasFee ? choice?.seatSelectionFee?.total : undefined;
  return fee ?? choice?.getUpgradeCurrencyTotal()?.total ?? 0;
};

/** What the chosen seats of these travellers cost together. */
export const sumSeatPrices = (travelers: Iterable<BookingTravelerUIModel>): number =>
  sumAmounts(
    [...travelers].flatMap((traveler) =>
      traveler.segmentChoices.collection
        .toArray()
        .map((choice) => getSeatChoicePrice(traveler, choice)),
    ),
  );
