import { createSelector } from 'reselect';

import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { SeatmapUIModel } from '#/models/cart/seatmaps';
import type { RootState } from '#/reducers/rootReducer';
import type { SeatedTraveler } from '#/reducers/seatmap/cart';

/** The code of the flight that the seat map shows. */
export const getSeatmapSegmentCode = ({ seatmap }: RootState): string | undefined => {
  const { segmentsToDisplay: segments, currentSegmentIndex: index } = seatmap.navigation;
  if (Array.isArray(segments)) return segments[index];
  const ofLeg = seatmap.api.seatmapCollection.getSeatmapsByLeg(segments ?? []);
  return ofLeg[index]?.segment.segmentCode;
};

/** The cabin of that flight; none where the airline has sent none. */
export const getCurrentSeatmap = (state: RootState): SeatmapUIModel | undefined => {
  const code = getSeatmapSegmentCode(state);
  return code === undefined
    ? undefined
    : state.seatmap.api.seatmapCollection.getSeatmapsByLeg([code])[0];
};

/** The seat map serves new bookings too, whose travellers are others. */
export const isBooked = (one: SeatedTraveler): one is BookedTraveler =>
  one instanceof BookedTraveler;
export const isBookingTraveler = (one: SeatedTraveler): one is BookingTravelerUIModel =>
  one instanceof BookingTravelerUIModel;

/** What a traveller has chosen on a flight, in a booking as in a reservation. */
export const choiceOn = (traveler: SeatedTraveler, segmentCode: string) =>
  'getSegmentChoiceBySegmentCode' in traveler
    ? (traveler.getSegmentChoiceBySegmentCode(segmentCode) ?? undefined)
    : traveler.getSegmentChoice(segmentCode);

/** Who holds which seat on that flight: the place among the travellers without infants, by the seat. */
export const getSelectedSeats = createSelector(
  [
    (state: RootState) => state.seatmap.cart.nonInfantTravelerModelList,
    (state: RootState) => getSeatmapSegmentCode(state) ?? '',
  ],
  (travelers, segmentCode): Readonly<Record<string, number>> =>
    Object.fromEntries(
      travelers.toArray().flatMap((traveler, index) => {
        const code = choiceOn(traveler, segmentCode)?.getSeatCode();
        return code ? [[code, index]] : [];
      }),
    ),
);
