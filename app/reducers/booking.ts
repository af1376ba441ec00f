import { getDeviceTime } from '#/platform/clock';
import type { AmenitiesModel } from '#/models/booking/amenities';
import type { AncillaryOfferCollectionUIModel } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from '#/models/booking/BookingTravelerSimplifiedModel';
import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import type { BookingFormsOfPayment } from '#/models/booking/bookingFormsOfPayment';
import type { SavedCard } from '#/models/profile/savedCards';
import { type Incident, IncidentCodes } from '#/services/incidents';

import { ProfileActionTypes } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import {
  BookingFlowActionTypes as Types,
  BookingRequestTypes,
  CLEAR_BOOKING_ERROR,
  SET_BOOKING_CART,
} from './bookingActionTypes';
import { type BookingExtraTexts, describeBookingOffers } from './bookingAncillaries';
import {
  type BookingState,
  getSearchKey,
  type FareBeforeSeat,
  type FlightFilters,
  type FlightSearch,
  initialBookingState,
} from './bookingState';
import { type ActionWith, createReducer } from './createReducer';
import type { Order } from '#/models/purchases/order';

const MAX_RECENT_SEARCHES = 10;

const setField =
  <Field extends keyof BookingState>(field: Field) =>
  (state: BookingState, action: ActionWith<Record<Field, BookingState[Field]>>): BookingState => ({
    ...state,
    [field]: action[field],
  });

/**
 * True if the leg still has the fare that came with the seat, and no other flight or fare was
 * selected since. Also true for a cart without flights: the cart that replaces an expired one has
 * none at first.
 */
const isUpgradeInCart =
  ({ fareChoices }: BookingShoppingCartUIModel) =>
  ({ legCode, upgradedTo }: FareBeforeSeat): boolean =>
    !fareChoices?.collection.size ||
    fareChoices.collection.some(
      ({ segments, legFare }) => segments?.legCode === legCode && legFare?.fareType === upgradedTo,
    );

const setCart = (
  state: BookingState,
  bookingShoppingCart: BookingShoppingCartUIModel,
): BookingState => ({
  ...state,
  bookingShoppingCart,
  ...(state.faresBeforeSeats && {
    faresBeforeSeats: state.faresBeforeSeats.filter(isUpgradeInCart(bookingShoppingCart)),
  }),
  expiredCart: undefined,
  earlierCart: undefined,
});

type CartAction = ActionWith<{ result: BookingShoppingCartUIModel }>;

const setSavedCart = (state: BookingState, { result }: CartAction): BookingState => ({
  ...setCart(state, result),
  // Timestamps must increase, even when two responses arrive in the same millisecond.
  shoppingCartLastUpdate: Math.max(getDeviceTime(), (state.shoppingCartLastUpdate ?? 0) + 1),
});

/**
 * Sets the new cart, but keeps the expired one in `expiredCart`: its flights must be searched again
 * before the new cart can contain them.
 */
const replaceExpiredCart = (state: BookingState, action: CartAction): BookingState => {
  const { bookingShoppingCart: previousCart, shoppingCartLastUpdate } = state;
  const isPaid = shoppingCartLastUpdate === null;
  return {
    ...setSavedCart(state, action),
    // A second request returns the cart that the first one has created.
    expiredCart:
      previousCart?.hasFlights() && previousCart !== action.result && !isPaid
        ? previousCart
        : state.expiredCart,
  };
};

/** An update time at which the cart counts as expired, whatever this device's clock says. */
const EXPIRED_TIMESTAMP = 0;

/**
 * After another tab has paid for the cart, or after the server has dropped it, the next search
 * creates a new cart. In the second case the new cart takes over the selection.
 */
const expireRejectedCart = (
  state: BookingState,
  { incident, ...request }: ActionWith<{ incident?: Incident; cartId?: string }>,
): BookingState => {
  const cartId = state.bookingShoppingCart?.getCartId();
  const isPaid = incident?.code === IncidentCodes.CART_PAID;
  const isRejected = isPaid || incident?.code === IncidentCodes.BOOKING_EXPIRED;
  return isRejected && (request.cartId ?? cartId) === cartId
    ? { ...state, shoppingCartLastUpdate: isPaid ? null : EXPIRED_TIMESTAMP }
    : state;
};

export const resetExceptSearches = (state: BookingState): BookingState => ({
  ...initialBookingState,
  recentSearches: state.recentSearches,
});

/**
 * Passes the booking on to another member who has signed in during it. Keeps only the current
 * search, and unlinks the travelers from the profile of the previous member.
 */
export const transferToMember = (state: BookingState): BookingState => ({
  ...state,
  recentSearches: state.recentSearches.slice(0, 1),
  selectedPassengers: state.selectedPassengers?.map(
    (traveler) => new BookingTravelerSimplifiedModel({ ...traveler, id: null, nickname: null }),
  ),
});

const payment = ActionTypes.SUBMIT_BOOKING_PAYMENT;

export default createReducer<BookingState>()(initialBookingState, {
  [ActionTypes.CREATE_BOOKING_SHOPPING_CART.SUCCESS]: replaceExpiredCart,
  [ActionTypes.UPDATE_BOOKING_SHOPPING_CART.SUCCESS]: setSavedCart,
  [ActionTypes.RETRIEVE_BOOKING_SHOPPING_CART.SUCCESS]: setSavedCart,
  [ActionTypes.UPDATE_BOOKING_SHOPPING_CART.FAIL]: expireRejectedCart,
  [ActionTypes.SEARCH_DETAILED_FARES.FAIL]: expireRejectedCart,
  // Each response has the flights of all legs, for the selection at the time of its request. So
  // responses to earlier searches are outdated.
  [ActionTypes.SEARCH_DETAILED_FARES.SUCCESS]: (
    state,
    { result, searchNumber }: ActionWith<{ result: DetailedFaresUIModel; searchNumber: number }>,
  ) =>
    searchNumber < (state.latestSearchNumber ?? 0)
      ? state
      : { ...state, detailedFares: result, latestSearchNumber: searchNumber },
  [ActionTypes.GET_AMENITIES.SUCCESS]: (
    state,
    { flightCode, result }: ActionWith<{ flightCode: string; result: readonly AmenitiesModel[] }>,
  ) => ({ ...state, amenitiesByCode: { ...state.amenitiesByCode, [flightCode]: result } }),
  [BookingRequestTypes.RETRIEVE_BOOKING_PAYMENT_METHODS.SUCCESS]: (
    state,
    { result }: ActionWith<{ result: BookingFormsOfPayment }>,
  ) => ({ ...state, paymentMethods: result }),
  [BookingRequestTypes.RETRIEVE_FARE_RULES.SUCCESS]: (
    state,
    { result }: ActionWith<{ result: { fareRules?: string } }>,
  ) => ({ ...state, fareRules: result.fareRules }),
  [ActionTypes.RETRIEVE_BOOKING_ANCILLARIES.SUCCESS]: (
    state,
    {
      results: [offers, texts],
    }: ActionWith<{
      results: [
        { result: AncillaryOfferCollectionUIModel },
        { result?: BookingExtraTexts } | undefined,
      ];
    }>,
  ) => ({
    ...state,
    ancillaries: describeBookingOffers(offers.result, texts?.result),
    cmsAncillaries: texts?.result,
  }),

  [payment.START]: (state) => ({
    ...state,
    loadingConfirmation: true,
    errorOnService: false,
    error: null,
  }),
  // If the user has left a slow payment, these may already be the cards for the next booking.
  [payment.SUCCESS]: (state, { order }: ActionWith<{ order: Order }>) => ({
    ...state,
    loadingConfirmation: false,
    bookingCachedCards:
      order.cartId === state.bookingShoppingCart?.getCartId()
        ? undefined
        : state.bookingCachedCards,
  }),
  [payment.FAIL]: (state, { incident }: ActionWith<{ incident?: Incident }>) => ({
    ...state,
    loadingConfirmation: false,
    errorOnService: true,
    error: incident ?? null,
  }),
  [CLEAR_BOOKING_ERROR]: (state) => ({ ...state, errorOnService: false, error: null }),
  [SET_BOOKING_CART]: (
    state,
    { bookingShoppingCart }: ActionWith<{ bookingShoppingCart: BookingShoppingCartUIModel }>,
    // Not `setSavedCart`: the server does not know this cart yet, so its expiry stays the same.
  ) => setCart(state, bookingShoppingCart),

  [Types.RESET_BOOKING]: resetExceptSearches,
  [Types.LEAVE_CART]: (
    state,
    { people }: ActionWith<{ people?: BookingState['selectedPassengers'] }>,
  ) => ({
    ...resetExceptSearches(state),
    selectedPassengers: people,
    shoppingCartLastUpdate: people ? getDeviceTime() : null,
  }),
  // The session has ended by itself, so the user can go on with the booking, but has to enter a
  // card again.
  [ProfileActionTypes.SESSION_ENDED]: (state) => ({
    ...state,
    bookingCachedCards: undefined,
    isSavedCard: undefined,
  }),
  [Types.CHANGE_FLIGHT_ORIGIN]: setField('originAirport'),
  [Types.CHANGE_FLIGHT_DESTINATION]: setField('destinationAirport'),
  [Types.SET_NEW_DEPARTING_DATE]: setField('newDepartingDate'),
  [Types.SET_NEW_RETURNING_DATE]: setField('newReturningDate'),
  [Types.SET_MSI_DETAILS]: setField('MSIdetails'),
  [Types.SET_IS_SAVED_CARD]: setField('isSavedCard'),
  [Types.SET_ENABLE_INSURANCE_ANCILLARY_SELECT]: setField('enableInsuranceAncillarySelect'),
  [Types.SET_ACCEPTED_TUA_CHARGE]: setField('hasAcceptedTUACharge'),
  [Types.SAVE_FLIGHT_SEARCH]: (
    state,
    { recentSearch }: ActionWith<{ recentSearch: FlightSearch }>,
  ) => {
    const key = getSearchKey(recentSearch);
    const others = state.recentSearches.filter((search) => getSearchKey(search) !== key);
    return {
      ...state,
      recentSearches: [recentSearch, ...others].slice(0, MAX_RECENT_SEARCHES),
    };
  },
  [Types.SEARCH_APPLY_FILTERS]: (
    state,
    { filters, legToSelect }: ActionWith<{ filters: FlightFilters; legToSelect: number }>,
  ) => ({ ...state, legToSelect, filters: { ...state.filters, [legToSelect]: filters } }),
  [Types.SET_CASH_FEE_CHARGE]: (
    state,
    { cashFeeCharge, cashFeeChargeTax }: ActionWith<NonNullable<BookingState['cashFeeCharge']>>,
  ) => ({ ...state, cashFeeCharge: { cashFeeCharge, cashFeeChargeTax } }),

  [Types.KEEP_FARE_BEFORE_SEAT]: (state, { before }: ActionWith<{ before: FareBeforeSeat }>) => ({
    ...state,
    faresBeforeSeats: [...(state.faresBeforeSeats ?? []), before],
  }),

  [Types.INIT_SELECTED_PASSENGERS]: (
    state,
    { passengersAmountInBookingSearch }: ActionWith<{ passengersAmountInBookingSearch: number }>,
  ) => ({
    ...state,
    selectedPassengers: (state.selectedPassengers ?? []).slice(0, passengersAmountInBookingSearch),
  }),
  [Types.UPDATE_SELECTED_PASSENGERS]: (
    state,
    { index, passenger }: ActionWith<{ index: number; passenger: BookingPassenger }>,
  ) => {
    const selectedPassengers = (state.selectedPassengers ?? []).slice();
    selectedPassengers[index] = new BookingTravelerSimplifiedModel(passenger);
    return { ...state, selectedPassengers };
  },
  [Types.PROFILE_ACTION_FAIL]: (
    state,
    { action, showError }: ActionWith<{ action: unknown; showError: boolean }>,
  ) => ({ ...state, profileActionFail: { action, showError } }),

  [Types.UPDATE_CACHED_CARDS]: (
    state,
    { index, cardData }: ActionWith<{ index: number; cardData: SavedCard }>,
  ) => {
    const bookingCachedCards = (state.bookingCachedCards ?? []).slice();
    bookingCachedCards[index] = cardData;
    return { ...state, bookingCachedCards };
  },
  [Types.CLEAN_CACHED_CARDS]: ({ bookingCachedCards: _cards, ...state }) => state,

  [Types.UPDATE_BOOKING_INDEX]: (state, { index }: ActionWith<{ index: number }>) => ({
    ...state,
    currentBookingFlowIndex: index,
  }),
  // Each screen reports when it opens and closes. So after CLEAN_FLOW_CONTROLLER the counts are
  // right as soon as the screens are closed.
  [Types.UPDATE_FLOW_CONTROLLER]: (
    state,
    { currentIndex, step }: ActionWith<{ currentIndex: number; step: number }>,
  ) => {
    const count = Math.max(0, (state.flowController[currentIndex] ?? 0) + step);
    return { ...state, flowController: { ...state.flowController, [currentIndex]: count } };
  },

  [Types.ADD_UPSELL]: (state, action: ActionWith<NonNullable<BookingState['upsell']>>) => {
    const { previousFamilyFare, nextFamilyFare, revenueUpsell, revenueWithoutUpsell } = action;
    return {
      ...state,
      upsell: { previousFamilyFare, nextFamilyFare, revenueUpsell, revenueWithoutUpsell },
    };
  },
  [Types.REMOVE_UPSELL]: (state) => ({ ...state, upsell: null }),
  [Types.ADD_FLEXIBILITY]: (state, { diff }: ActionWith<{ diff: number }>) => ({
    ...state,
    flexibility: { hasFlexibility: true, diff },
  }),
  [Types.REMOVE_FLEXIBILITY]: (state) => ({ ...state, flexibility: null }),
});
