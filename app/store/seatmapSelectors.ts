import { createSelector } from 'reselect';

import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { SeatmapUIModel } from '#/models/cart/seatmaps';
import { STORED_DATE_FORMAT } from '#/models/forms/dateText';
import { getAge } from '#/models/person/getAge';
import type { RootState } from '#/reducers/rootReducer';
import { getSeatSelection, type SeatedTraveler } from '#/reducers/seatmap/cart';
import { getDisplayedSegmentCode } from '#/reducers/seatmap/seatmap';
import ages from '#/static/seeds/ages.json';

export const getSeatmapSegmentCode = ({ seatmap }: RootState): string | undefined =>
  getDisplayedSegmentCode(seatmap);

/** The cabin of that flight; none where the airline has sent none. */
export const getCurrentSeatmap = (state: RootState): SeatmapUIModel | undefined => {
  const code = getSeatmapSegmentCode(state);
  return code === undefined
    ? undefined
    : state.seatmap.api.seatmapCollection.getSeatmapsByLeg([code])[0];
};

/** The seat map serves new bookings too, whose travellers are others. */
export const isBookedTraveler = (one: SeatedTraveler): one is BookedTraveler =>
  one instanceof BookedTraveler;
export const isBookingTraveler = (one: SeatedTraveler): one is BookingTravelerUIModel =>
  one instanceof BookingTravelerUIModel;

/** What some seats ask of whoever chooses. */
export interface SeatOccupant {
  /** Of age on the day of the flight. Adults whose birth date is not known say it themselves. */
  isAdult: boolean;
  carriesInfant: boolean;
}

export const getSeatOccupant = createSelector(
  [
    ({ seatmap: { cart, navigation } }: RootState) =>
      cart.nonInfantTravelerModelList.get(navigation.currentTravelerIndex),
    ({ seatmap }: RootState) => seatmap.cart.assignedInfants,
    getCurrentSeatmap,
  ],
  (traveler, assignedInfants, seatmap): SeatOccupant => {
    const day = seatmap?.segment.departureDateTime?.format(STORED_DATE_FORMAT);
    const age = getAge(traveler?.dateOfBirth, day) ?? ages.grownUpAge;
    return {
      isAdult: traveler?.paxType === 'ADULT' && age >= ages.grownUpAge,
      carriesInfant: traveler?.id != null && traveler.id in assignedInfants,
    };
  },
);

/** Who holds which seat on that flight: the place among the travellers without infants, by the seat. */
export const getSelectedSeats = createSelector(
  [
    (state: RootState) => state.seatmap.cart.nonInfantTravelerModelList,
    (state: RootState) => getSeatmapSegmentCode(state) ?? '',
  ],
  (travelers, segmentCode): Readonly<Record<string, number>> =>
    Object.fromEntries(
      travelers.toArray().flatMap((traveler, index) => {
        const code = getSeatSelection(traveler, segmentCode)?.getSeatCode();
        return code ? [[code, index]] : [];
      }),
    ),
);
