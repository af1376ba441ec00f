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
  PaymentConfirmationActionTypes,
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
import { type ActionWith, createReducer, type PlainAction } from './createReducer';
import type { Order } from './orders';

const MAX_RECENT_SEARCHES = 10;

/** Takes over the action's field of this name. */
const setField =
  (field: keyof BookingState) =>
  (state: BookingState, action: PlainAction): BookingState => ({
    ...state,
    [field]: action[field],
  });

/**
 * Another flight or fare on the leg is chosen by itself: no seat has brought it. A cart that takes the place of an
 * expired one has no flights at first.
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

/** Each answer has a time of its own. */
const markUpdated = (state: BookingState): BookingState => ({
  ...state,
  shoppingCartLastUpdate: Math.max(getDeviceTime(), (state.shoppingCartLastUpdate ?? 0) + 1),
});

type CartAction = ActionWith<{ result: BookingShoppingCartUIModel }>;

const setSavedCart = (state: BookingState, { result }: CartAction): BookingState =>
  markUpdated(setCart(state, result));

/** A new cart takes the place of an expired one, whose flights have to be looked for anew before it can hold them. */
const replaceExpiredCart = (state: BookingState, answer: CartAction): BookingState => {
  const { bookingShoppingCart: held, shoppingCartLastUpdate } = state;
  const isPaid = shoppingCartLastUpdate === null;
  return {
    ...setSavedCart(state, answer),
    // Who asks twice may get the one that is there by then.
    expiredCart: held?.hasFlights() && held !== answer.result && !isPaid ? held : state.expiredCart,
  };
};

/** The airline has the cart no longer, however young this device believes it to be. */
const EXPIRED_TIMESTAMP = 0;

/**
 * Another tab has paid the cart, or the airline has it no longer: the next search begins with a new one. In the second
 * case that takes over what was chosen.
 */
const expireRejectedCart = (
  state: BookingState,
  { incident, ...asked }: ActionWith<{ incident?: Incident; cartId?: string }>,
): BookingState => {
  const cartId = state.bookingShoppingCart?.getCartId();
  const isPaid = incident?.code === IncidentCodes.CART_PAID;
  const isOver = isPaid || incident?.code === IncidentCodes.BOOKING_EXPIRED;
  return isOver && (asked.cartId ?? cartId) === cartId
    ? { ...state, shoppingCartLastUpdate: isPaid ? null : EXPIRED_TIMESTAMP }
    : state;
};

const resetExceptSearches = (state: BookingState): BookingState => ({
  ...initialBookingState,
  recentSearches: state.recentSearches,
});

/**
 * The booking goes on as that of another member, who has signed in at one of its steps: with its search, and with people
 * whom nobody has saved in their profile.
 */
export const transferToMember = (state: BookingState): BookingState => ({
  ...state,
  recentSearches: state.recentSearches.slice(0, 1),
  selectedPassengers: state.selectedPassengers?.map(
    (person) => new BookingTravelerSimplifiedModel({ ...person, id: null, nickname: null }),
  ),
});

const payment = ActionTypes.SUBMIT_BOOKING_PAYMENT;

export default createReducer<BookingState>()(initialBookingState, {
  [ActionTypes.CREATE_BOOKING_SHOPPING_CART.SUCCESS]: replaceExpiredCart,
  [ActionTypes.UPDATE_BOOKING_SHOPPING_CART.SUCCESS]: setSavedCart,
  [ActionTypes.RETRIEVE_BOOKING_SHOPPING_CART.SUCCESS]: setSavedCart,
  [ActionTypes.UPDATE_BOOKING_SHOPPING_CART.FAIL]: expireRejectedCart,
  [ActionTypes.SEARCH_DETAILED_FARES.FAIL]: expireRejectedCart,
  // It has the flights of all legs, as they went with what was chosen when it was asked for.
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
  // Who has left a slow payment may have typed another card since, for the next booking.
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
  [BookingRequestTypes.PRICE_BOOKING_CART.SUCCESS]: (state) =>
    state.bookingShoppingCart ? markUpdated(state) : state,
  [SET_BOOKING_CART]: (
    state,
    { bookingShoppingCart }: ActionWith<{ bookingShoppingCart: BookingShoppingCartUIModel }>,
    // The airline has not heard of it, and keeps the price no longer.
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
  // Who did not ask for it goes on booking, with another card.
  [ProfileActionTypes.SESSION_ENDED]: (state) => ({
    ...state,
    bookingCachedCards: undefined,
    cardToSave: undefined,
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
    const trip = getSearchKey(recentSearch);
    const others = state.recentSearches.filter((search) => getSearchKey(search) !== trip);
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
  [PaymentConfirmationActionTypes.SAVE_CARD]: (
    state,
    { creditCard }: ActionWith<{ creditCard: SavedCard }>,
  ) => ({ ...state, cardToSave: creditCard }),
  [PaymentConfirmationActionTypes.CLEAR_CARD]: ({ cardToSave: _card, ...state }) => state,

  [Types.UPDATE_BOOKING_INDEX]: (state, { index }: ActionWith<{ index: number }>) => ({
    ...state,
    currentBookingFlowIndex: index,
  }),
  // Screens report their coming and going, so after a jump back (CLEAN_FLOW_CONTROLLER) the counts
  // are right as soon as the screens are gone.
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
