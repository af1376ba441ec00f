import { sumAmounts } from '#/models/base/money';
import type { SeatmapCartState } from '#/reducers/seatmap/cart';

export type SeatedTravelers = SeatmapCartState['nonInfantTravelerModelList'];

/** What the seats chosen on the seat map cost in money, … */
export const getSeatMoney = (travelers: SeatedTravelers): number =>
  sumAmounts(travelers.map((traveler) => traveler.getSegmentChoiceCurrencyTotal().total));

/** … and in points, which no booking takes for a seat. */
export const getSeatPoints = (travelers: SeatedTravelers): number =>
  travelers.reduce(
    (sum, traveler) =>
      sum +
      ('getTotalSegmentChoicePoints' in traveler ? traveler.getTotalSegmentChoicePoints() : 0),
    0,
  );
