import { sumAmounts } from '../base/money';
import { checkSeatBenefit } from '../cart/seatHelpers';
import { isSubjectToFee } from './bookingSeatChoices';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import type { SegmentChoiceUIModel } from './SegmentChoiceUIModel';

type Traveler = Pick<BookingTravelerUIModel, 'benefit'>;

/** What a chosen seat costs the traveller, whose tier may give it. */
export const priceOfChoice = (
  traveler: Traveler,
  choice: SegmentChoiceUIModel | null | undefined,
): number => {
  const seat = choice?.seat;
  if (seat && 'type' in seat && checkSeatBenefit(traveler, seat.type)) return 0;
  const fee = isSubjectToFee(seat) ? choice?.seatSelectionFee?.total : undefined;
  return fee ?? choice?.getUpgradeCurrencyTotal()?.total ?? 0;
};

/** What the chosen seats of these travellers cost together. */
export const sumSeats = (travelers: Iterable<BookingTravelerUIModel>): number =>
  sumAmounts(
    [...travelers].flatMap((traveler) =>
      traveler.segmentChoices.collection.toArray().map((choice) => priceOfChoice(traveler, choice)),
    ),
  );
