import { createSelector } from 'reselect';

import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { SeatmapUIModel } from '#/models/cart/seatmaps';
import { STORED_DATE_FORMAT } from '#/models/forms/dateText';
import { getAge } from '#/models/person/getAge';
import { needsWheelchair } from '#/models/trips/restrictedServices';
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

export const serializeSeats = (traveler?: BookedTraveler): string =>
  (traveler?.seats() ?? []).map((seat) => `${seat.segmentCode} ${seat.getSeatCode()}`).join();

/** Selected seats reach the cart only when the user continues. */
export const hasUnsavedSeats = ({ seatmap }: RootState, cart?: CartPNR): boolean =>
  seatmap.cart.nonInfantTravelerModelList.filter(isBookedTraveler).some((traveler) => {
    const saved = cart?.travelerInfo.find(({ id }) => id === traveler.id);
    return saved !== undefined && serializeSeats(saved) !== serializeSeats(traveler);
  });

/** Why a traveler cannot sit in an exit row, and with an infant not in some other seats either. */
export type SeatRestriction = 'infant' | 'age' | 'wheelchair';

/**
 * Returns the restriction of the traveler who is selecting. An adult without a known date of birth
 * counts as of age, and confirms it when selecting the seat.
 */
export const getSeatRestriction = createSelector(
  [
    ({ seatmap: { cart, navigation } }: RootState) =>
      cart.nonInfantTravelerModelList.get(navigation.currentTravelerIndex),
    ({ seatmap }: RootState) => seatmap.cart.assignedInfants,
    getCurrentSeatmap,
  ],
  (traveler, assignedInfants, seatmap): SeatRestriction | undefined => {
    if (!traveler) return undefined;
    if (traveler.id != null && traveler.id in assignedInfants) return 'infant';
    const day = seatmap?.segment.departureDateTime?.format(STORED_DATE_FORMAT);
    const age = getAge(traveler.dateOfBirth, day) ?? ages.grownUpAge;
    if (traveler.paxType !== 'ADULT' || age < ages.grownUpAge) return 'age';
    const hasWheelchair = isBookingTraveler(traveler)
      ? traveler.requiresWheelchair
      : needsWheelchair(traveler);
    return hasWheelchair ? 'wheelchair' : undefined;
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
