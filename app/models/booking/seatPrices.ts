import { sumAmounts } from '../base/money';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import type { SegmentChoiceUIModel } from './SegmentChoiceUIModel';

/** What a chosen seat costs. */
export const priceOfChoice = (choice?: SegmentChoiceUIModel | null): number =>
  choice?.seatSelectionFee?.total ?? choice?.getUpgradeCurrencyTotal()?.total ?? 0;

/** What the chosen seats of these travellers cost together. */
export const sumSeats = (travelers: Iterable<BookingTravelerUIModel>): number =>
  sumAmounts(
    [...travelers].flatMap(({ segmentChoices }) =>
      segmentChoices.collection.toArray().map(priceOfChoice),
    ),
  );
