import type {
  BookingState,
  FareBeforeSeat,
  FlightFilters,
  FlightSearch,
} from '#/reducers/bookingState';
import {
  BookingFlowActionTypes as Types,
  PaymentConfirmationActionTypes,
} from '#/reducers/bookingActionTypes';
import type { BookingPassenger } from '#/models/booking/BookingTravelerSimplifiedModel';
import type { SavedCard } from '#/models/profile/savedCards';
import { hideField } from '#/reducers/hideField';

export const resetBooking = () => ({ type: Types.RESET_BOOKING });

/**
 * Removes the cart, and all selected passengers except `remainingPassengers`, who also fly on
 * another day or from another market.
 */
export const leaveCart = (remainingPassengers?: BookingState['selectedPassengers']) =>
  hideField({ type: Types.LEAVE_CART, people: remainingPassengers }, 'people');

export const saveFlightSearch = (recentSearch: FlightSearch) => ({
  type: Types.SAVE_FLIGHT_SEARCH,
  recentSearch,
});
export const changeFlightOrigin = (originAirport: BookingState['originAirport']) => ({
  type: Types.CHANGE_FLIGHT_ORIGIN,
  originAirport,
});
export const changeFlightDestination = (
  destinationAirport: BookingState['destinationAirport'],
) => ({
  type: Types.CHANGE_FLIGHT_DESTINATION,
  destinationAirport,
});

export const setNewDepartingDate = (newDepartingDate: string | null) => ({
  type: Types.SET_NEW_DEPARTING_DATE,
  newDepartingDate,
});
export const setNewReturningDate = (newReturningDate: string | null) => ({
  type: Types.SET_NEW_RETURNING_DATE,
  newReturningDate,
});
export const applyFilters = (filters: FlightFilters, legToSelect = 0) => ({
  type: Types.SEARCH_APPLY_FILTERS,
  filters,
  legToSelect,
});

export const initSelectedPassengersSlots = (passengersAmountInBookingSearch: number) => ({
  type: Types.INIT_SELECTED_PASSENGERS,
  passengersAmountInBookingSearch,
});
export const updateSelectedPassengers = (index: number, passenger: BookingPassenger) =>
  hideField({ type: Types.UPDATE_SELECTED_PASSENGERS, index, passenger }, 'passenger');

export const updateBookingFlowCachedCards = (index: number, cardData: SavedCard) =>
  hideField({ type: Types.UPDATE_CACHED_CARDS, index, cardData }, 'cardData');
export const cleanBookingFlowCachedCards = () => ({ type: Types.CLEAN_CACHED_CARDS });
export const setMSIdetails = (MSIdetails: BookingState['MSIdetails']) => ({
  type: Types.SET_MSI_DETAILS,
  MSIdetails,
});
export const setCashFeeCharge = (cashFeeCharge: number, cashFeeChargeTax: number) => ({
  type: Types.SET_CASH_FEE_CHARGE,
  cashFeeCharge,
  cashFeeChargeTax,
});
export const setIsUsingSavedCard = (isSavedCard = false) => ({
  type: Types.SET_IS_SAVED_CARD,
  isSavedCard,
});
export const setAcceptedTUACharge = (hasAcceptedTUACharge: boolean) => ({
  type: Types.SET_ACCEPTED_TUA_CHARGE,
  hasAcceptedTUACharge,
});
export const setEnableInsuranceAncillarySelect = (enableInsuranceAncillarySelect: boolean) => ({
  type: Types.SET_ENABLE_INSURANCE_ANCILLARY_SELECT,
  enableInsuranceAncillarySelect,
});

export const resetPaymentConfirmation = () => ({
  type: PaymentConfirmationActionTypes.RESET_CONFIRMATION,
});

export const saveFareBeforeSeat = (fareBeforeSeat: FareBeforeSeat) => ({
  type: Types.KEEP_FARE_BEFORE_SEAT,
  before: fareBeforeSeat,
});

/** Removes the upsell unless all four values are given. */
interface BookingUpsell {
  previousFamilyFare: string;
  nextFamilyFare: string;
  revenueUpsell: number;
  revenueWithoutUpsell: number;
}

/** Without `upsell`, or if a part of it is missing, removes the stored one. */
export const updateBookingUpsell = (upsell?: BookingUpsell) =>
  upsell && Object.values(upsell).every(Boolean)
    ? { type: Types.ADD_UPSELL, ...upsell }
    : { type: Types.REMOVE_UPSELL };

export const toggleFlexibilityDiff = (diff: number) =>
  diff > 0 ? { type: Types.ADD_FLEXIBILITY, diff } : { type: Types.REMOVE_FLEXIBILITY };

export const updateCurrentBookingIndex = (index: number) => ({
  type: Types.UPDATE_BOOKING_INDEX,
  index,
});
/** Counts the open screens of a step: `step` is 1 when one opens, and -1 when one closes. */
export const updateFlowController = (currentIndex: number, step = 1) => ({
  type: Types.UPDATE_FLOW_CONTROLLER,
  currentIndex,
  step,
});
export const cleanFlowController = (goingToIndex: number, currentIndex: number) => ({
  type: Types.CLEAN_FLOW_CONTROLLER,
  goingToIndex,
  currentIndex,
});
