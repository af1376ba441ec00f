import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getTravelerKey } from '#/models/booking/paidBooking';
import { now } from '#/platform/clock';
import {
  BookingRequestTypes,
  CLEAR_BOOKING_ERROR,
  SET_BOOKING_CART,
} from '#/reducers/bookingActionTypes';
import { findLostItems } from '#/models/purchases/lostItems';
import type { Order } from '#/models/purchases/order';
import type { BookingPayment, DetailedFaresSearch } from '#/services/api/booking';
import { ApiService } from '#/services/ApiService';
import { actionableCodes, type Incident } from '#/services/incidents';
import {
  ActionTypes,
  type FailureDisplay,
  type IsCurrent,
  type RootState,
  type StoreAccess,
} from '#/store/asyncActions';
import { getBookingCartId, getActiveBookingCart } from '#/store/booking/bookingStatus';
import { isPaymentInBackground } from '#/store/orders/orderSelectors';
import { sendPayment } from '#/store/orders/sendOrder';
import { getBookingRejection } from '#/store/payment/rejectionReasons';
import { flushPersistedState } from '#/store/persistence/storeWriter';

import { retryable } from './asyncHelpers';
import { _retrieveBookingAncillariesFromCMS } from './contentActions';

type Cart = BookingShoppingCartUIModel;

const isBookingCart =
  (cart: Cart): IsCurrent =>
  (state) =>
    getBookingCartId(state) === cart.getCartId();

/**
 * Resolves with the server's cart, unless the local one has changed meanwhile: then that is newer
 * and stays. An expired local cart is always replaced.
 */
const preferLocalCart =
  (fetchCart: (state: RootState) => Promise<Cart>) =>
  async (state: RootState, store: StoreAccess): Promise<Cart> => {
    const serverCart = await fetchCart(state);
    const localCart = getActiveBookingCart(store.getState());
    return localCart && localCart !== state.booking.bookingShoppingCart ? localCart : serverCart;
  };

export const createBookingShoppingCart = retryable((storefront: string) => ({
  type: ActionTypes.CREATE_BOOKING_SHOPPING_CART,
  storefront,
  getPromise: preferLocalCart(() => ApiService.createBookingShoppingCart(storefront)),
}));

/** The returned cart lists what the server has left out. */
export const updateBookingShoppingCart = retryable(
  (storefront: string, language: string, bookingCart: BookingShoppingCartUIModel) => ({
    type: ActionTypes.UPDATE_BOOKING_SHOPPING_CART,
    storefront,
    isMutation: true as const,
    getPromise: async () => {
      const saved = await ApiService.updateBookingShoppingCart(storefront, language, bookingCart);
      const lostItems = findLostItems(
        bookingCart.getTravelersCollection() ?? [],
        saved.getTravelersCollection() ?? [],
      );
      return saved.set('lostItems', lostItems);
    },
    isCurrent: isBookingCart(bookingCart),
  }),
);

export const retrieveBookingShoppingCart = retryable(
  (storefront: string, language: string, bookingCart: BookingShoppingCartUIModel) => ({
    type: ActionTypes.RETRIEVE_BOOKING_SHOPPING_CART,
    isCurrent: isBookingCart(bookingCart),
    getPromise: preferLocalCart(async (state) => {
      const serverCart = await ApiService.retrieveBookingShoppingCart(
        storefront,
        language,
        bookingCart,
      );
      // The fare lock is selected on the device, and the server learns of it with the next save.
      const isFareLocked =
        getActiveBookingCart(state)?.isFareLockOfferSelected ??
        state.booking.earlierCart?.isFareLocked;
      return isFareLocked === undefined
        ? serverCart
        : serverCart.setFareLockOfferSelect(isFareLocked);
    }),
  }),
);

export const setBookingCart = (bookingShoppingCart: BookingShoppingCartUIModel) =>
  ({ type: SET_BOOKING_CART, bookingShoppingCart }) as const;

export const updateFareLock = setBookingCart;

let searchCount = 0;

export const searchDetailedFares = retryable((search: DetailedFaresSearch) => {
  searchCount += 1;
  return {
    type: ActionTypes.SEARCH_DETAILED_FARES,
    ...search,
    searchNumber: searchCount,
    getPromise: () => ApiService.searchDetailedFares(search),
  };
});

export const getAmenities = retryable((language: string, flightCode: string) => ({
  type: ActionTypes.GET_AMENITIES,
  flightCode,
  getPromise: () => ApiService.getAmenities(language, flightCode),
}));

export const _retrieveBookingAncillariesFromAPI = (
  storefront: string,
  cartId: string,
  language: string,
) => ({
  type: BookingRequestTypes.RETRIEVE_BOOKING_ANCILLARIES_API,
  storefront,
  cartId,
  language,
  getPromise: () => ApiService.getBookingAncillaries(storefront, cartId, language),
});

export const retrieveBookingAncillaries = retryable(
  (storefront: string, cartId: string, language: string) => ({
    type: ActionTypes.RETRIEVE_BOOKING_ANCILLARIES,
    storefront,
    cartId,
    language,
    asyncActions: [
      _retrieveBookingAncillariesFromAPI(storefront, cartId, language),
      _retrieveBookingAncillariesFromCMS(language),
    ],
  }),
);

export const retrieveBookingPaymentMethods = retryable((storefront: string, cartId: string) => ({
  type: BookingRequestTypes.RETRIEVE_BOOKING_PAYMENT_METHODS,
  storefront,
  cartId,
  getPromise: () => ApiService.getBookingPaymentMethods(storefront, cartId),
}));

/**
 * Identifies a booking by its flights and the number of travelers, so that the user does not pay
 * for the same flights twice by mistake.
 */
export const getBookingSubject = ({ fareChoices, travelersCode }: BookingShoppingCartUIModel) =>
  [
    travelersCode,
    ...(fareChoices?.collection.map(({ segments }) => segments?.legCode) ?? []),
  ].join();

type BookingOrderDetails = Pick<Order, 'knownTrips' | 'price'>;

const createBookingOrder = (
  { model: cart, paymentType, paymentInfo }: BookingPayment,
  details?: BookingOrderDetails,
): Order => ({
  cartId: cart.getCartId() ?? '',
  flow: 'BOOKING',
  subject: getBookingSubject(cart),
  pnrCode: '',
  lastName: cart.getTravelerInfoByIndex(0)?.lastName ?? '',
  things: cart.getTravelersCollection()?.map(getTravelerKey),
  email: '',
  payerEmail: 'paymentCard' in paymentInfo ? paymentInfo.paymentCard.email : undefined,
  isPayment: true,
  isCash: paymentType === 'CASH',
  sentAt: now().getTime(),
  ...details,
});

/**
 * Pays for the booking. The action cannot be retried, because a retry would have to store the card.
 */
export const submitBookingPayment = (
  storefront: string,
  language: string,
  payment: BookingPayment,
  userToken?: string | null,
  details?: BookingOrderDetails,
) => {
  const order = createBookingOrder(payment, details);
  return {
    type: ActionTypes.SUBMIT_BOOKING_PAYMENT,
    storefront,
    order,
    failureShownBy: (incident: Incident, state: RootState): FailureDisplay =>
      incident.verdict === 'paid' ||
      incident.verdict === 'unknown' ||
      getBookingRejection(incident) ||
      isPaymentInBackground(state, order)
        ? 'screen'
        : 'overlay',
    // A card that the bank declines is not an error of the app.
    shouldTrackFailure: ({ actionable }: Incident) => actionable !== actionableCodes.FIX,
    isMutation: true as const,
    getPromise: async (_state: RootState, store: StoreAccess) => {
      // Write the order to the device before it is sent: the app may end before the response
      // arrives.
      await flushPersistedState();
      return sendPayment(
        order,
        () => ApiService.submitBookingPayment(storefront, language, payment, userToken),
        ({ purchase }) => purchase,
        store,
      );
    },
  };
};

export const getFareRules = retryable(
  (storefront: string, bookingCart: { meta: { cartId: string | null } | null }) => ({
    type: BookingRequestTypes.RETRIEVE_FARE_RULES,
    storefront,
    getPromise: ({ language }: RootState) =>
      ApiService.getFareRules(storefront, bookingCart.meta?.cartId ?? '', language.language),
  }),
);

export const clearBookingError = () => ({ type: CLEAR_BOOKING_ERROR }) as const;
