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

export const getCurrentSeatmap = (state: RootState): SeatmapUIModel | undefined => {
  const code = getSeatmapSegmentCode(state);
  return code === undefined
    ? undefined
    : state.seatmap.api.seatmapCollection.getSeatmapsByLeg([code])[0];
};

/** The seat map serves booked trips and new bookings, whose travelers are different models. */
export const isBookedTraveler = (traveler: SeatedTraveler): traveler is BookedTraveler =>
  traveler instanceof BookedTraveler;
export const isBookingTraveler = (traveler: SeatedTraveler): traveler is BookingTravelerUIModel =>
  traveler instanceof BookingTravelerUIModel;

export interface SeatOccupant {
  /**
   * True if the traveler is of age on the day of the flight. An adult without a known date of birth
   * counts as of age, and confirms it when selecting the seat.
   */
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
