import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getTravelerKey } from '#/models/booking/paidBooking';
import { hasFewerSelections } from '#/models/booking/selectFare';
import { getDeviceTime } from '#/platform/clock';
import {
  BookingRequestTypes,
  CLEAR_BOOKING_ERROR,
  SET_BOOKING_CART,
} from '#/reducers/bookingActionTypes';
import { doubleCharges } from '#/reducers/doubleCharges';
import type { Order } from '#/reducers/orders';
import type { BookingPayment } from '#/services/api/booking';
import { ApiService } from '#/services/ApiService';
import { actionableCodes, type Incident } from '#/services/incidents';
import {
  ActionTypes,
  type FailureDisplay,
  type RootState,
  type StoreAccess,
} from '#/store/asyncActions';
import { getBookingCartId, getActiveBookingCart } from '#/store/bookingStatus';
import { fetchBookingPurchase } from '#/store/orders/findPurchase';
import { isPaymentInBackground } from '#/store/orders/orderSelectors';
import { sendPayment } from '#/store/orders/sendOrder';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { rejectIfStale } from '#/store/cancellation';

import { retryable } from './asyncHelpers';
import { _retrieveBookingAncillariesFromCMS } from './contentActions';

type Cart = BookingShoppingCartUIModel;

/** What the airline answers for a cart is nobody's any more once the booking has another one, or has ended. */
const cancelOnCartChange =
  (cart: Cart, ask: () => Promise<Cart>) =>
  (_state: RootState, { getState }: StoreAccess): Promise<Cart> =>
    rejectIfStale(ask(), () => getBookingCartId(getState()) === cart.getCartId());

/**
 * Asks for the booking's cart as the airline has it. What was changed meanwhile is newer, and stays, unless its cart has
 * expired: then a new one takes its place.
 */
const preferLocalCart =
  (ask: (state: RootState, store: StoreAccess) => Promise<Cart>) =>
  async (state: RootState, store: StoreAccess): Promise<Cart> => {
    const answer = await ask(state, store);
    const held = getActiveBookingCart(store.getState());
    return held && held !== state.booking.bookingShoppingCart ? held : answer;
  };

export const createBookingShoppingCart = retryable((storefront: string) => ({
  type: ActionTypes.CREATE_BOOKING_SHOPPING_CART,
  storefront,
  getPromise: preferLocalCart(() => ApiService.createBookingShoppingCart(storefront)),
}));

/** Saves the cart; the answer is the cart as the airline holds it, with its new price. */
export const updateBookingShoppingCart = retryable(
  (storefront: string, language: string, bookingCart: BookingShoppingCartUIModel) => ({
    type: ActionTypes.UPDATE_BOOKING_SHOPPING_CART,
    storefront,
    isMutation: true as const,
    getPromise: cancelOnCartChange(bookingCart, () =>
      ApiService.updateBookingShoppingCart(storefront, language, bookingCart),
    ),
  }),
);

/**
 * Asks what a cart would cost. The one that the booking has stays, also at the airline where it has seats or extras that
 * the other one lacks: whoever only looks finds them again, whenever the app ends. The screen tells of a failure.
 */
export const priceBookingCart = (bookingCart: Cart) => ({
  type: BookingRequestTypes.PRICE_BOOKING_CART,
  failureShownBy: 'screen' as const,
  getPromise: (state: RootState, store: StoreAccess) => {
    const { storefront, language, booking } = state;
    const save = (cart: Cart) =>
      ApiService.updateBookingShoppingCart(storefront.storefront, language.language, cart);
    const priced = cancelOnCartChange(bookingCart, () => save(bookingCart))(state, store);
    const held = booking.bookingShoppingCart;
    if (held && hasFewerSelections(bookingCart, held)) save(held).catch(() => undefined);
    return priced;
  },
});

export const retrieveBookingShoppingCart = retryable(
  (storefront: string, language: string, bookingCart: BookingShoppingCartUIModel) => ({
    type: ActionTypes.RETRIEVE_BOOKING_SHOPPING_CART,
    getPromise: preferLocalCart(async (state, store) => {
      const ask = cancelOnCartChange(bookingCart, () =>
        ApiService.retrieveBookingShoppingCart(storefront, language, bookingCart),
      );
      const answer = await ask(state, store);
      // Whether the fare is held is chosen on the device, and the airline hears of it with the next save.
      const held = getActiveBookingCart(state);
      return held ? answer.setFareLockOfferSelect(held.isFareLockOfferSelected) : answer;
    }),
  }),
);

/** Takes over a cart that the airline has answered before, or that was changed on the device. */
export const setBookingCart = (bookingShoppingCart: BookingShoppingCartUIModel) =>
  ({ type: SET_BOOKING_CART, bookingShoppingCart }) as const;

/** Takes over the choice to hold the fare. The next save of the cart tells the airline. */
export const updateFareLock = setBookingCart;

/** How many searches have begun. */
let searchCount = 0;

export const searchDetailedFares = retryable(
  (...search: Parameters<typeof ApiService.searchDetailedFares>) => {
    const [
      multiCity,
      cityPairDateCodes,
      travelersCode,
      storeCode,
      couponCode,
      discountCode,
      cartId,
      fareId,
      fareType,
      leg,
    ] = search;
    searchCount += 1;
    return {
      type: ActionTypes.SEARCH_DETAILED_FARES,
      multiCity,
      cityPairDateCodes,
      travelersCode,
      storeCode,
      couponCode,
      discountCode,
      cartId,
      fareId,
      fareType,
      leg,
      searchNumber: searchCount,
      getPromise: () => ApiService.searchDetailedFares(...search),
    };
  },
);

/** What there is on board of a leg, by the flight codes of its segments joined by dots. */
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

/** The extras that the booking can have, with the words that describe them. */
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

/** Why a booking was not paid, where the payment screen tells it. */
export type BookingRejectionReason =
  | 'declined'
  | 'seat-taken'
  | 'price-changed'
  | 'unsent'
  | 'reservation-cancelled'
  | 'payment-not-completed'
  | 'declined-and-cancelled';

const REJECTION_REASONS: Readonly<Record<string, BookingRejectionReason | undefined>> = {
  22111310: 'declined',
  SEAT_TAKEN: 'seat-taken',
  PRICE_CHANGED: 'price-changed',
  11333801: 'reservation-cancelled',
  11333802: 'payment-not-completed',
  11333803: 'declined-and-cancelled',
};

export const getBookingRejectionReason = ({
  isUnsent,
  code,
}: Incident): BookingRejectionReason | undefined => (isUnsent ? 'unsent' : REJECTION_REASONS[code]);

/** The flights of a booking: nobody pays for the same ones twice without knowing. */
export const getBookingSubject = ({ fareChoices, travelersCode }: BookingShoppingCartUIModel) =>
  [
    travelersCode,
    ...(fareChoices?.collection.map(({ segments }) => segments?.legCode) ?? []),
  ].join();

const createBookingOrder = ({ model: cart, paymentType }: BookingPayment): Order => ({
  cartId: cart.getCartId() ?? '',
  flow: 'BOOKING',
  subject: getBookingSubject(cart),
  pnrCode: '',
  lastName: cart.getTravelerInfoByIndex(0)?.lastName ?? '',
  things: cart.getTravelersCollection()?.map(getTravelerKey),
  email: '',
  isPayment: true,
  isCash: paymentType === 'CASH',
  sentAt: getDeviceTime(),
});

/** Pays the booking. It is not kept for a retry: what would repeat it holds the card. */
export const submitBookingPayment = (
  storefront: string,
  language: string,
  payment: BookingPayment,
  userToken?: string | null,
) => {
  const order = createBookingOrder(payment);
  return {
    type: ActionTypes.SUBMIT_BOOKING_PAYMENT,
    storefront,
    order,
    failureShownBy: (incident: Incident, state: RootState): FailureDisplay =>
      doubleCharges(incident) ||
      getBookingRejectionReason(incident) ||
      isPaymentInBackground(state, order)
        ? 'screen'
        : 'overlay',
    // A card that the bank declines is no error.
    shouldTrackFailure: ({ actionable }: Incident) => actionable !== actionableCodes.FIX,
    isMutation: true as const,
    getPromise: async (state: RootState) => {
      // The device knows of the order before it leaves, whenever the app ends.
      await flushPersistedState();
      return sendPayment(
        () => ApiService.submitBookingPayment(storefront, language, payment, userToken),
        () => fetchBookingPurchase(order, state),
      );
    },
  };
};

/** The rules of the fares in the cart, in the app's language. */
export const getFareRules = retryable(
  (storefront: string, bookingCart: { meta: { cartId: string | null } | null }) => ({
    type: BookingRequestTypes.RETRIEVE_FARE_RULES,
    storefront,
    getPromise: ({ language }: RootState) =>
      ApiService.getFareRules(storefront, bookingCart.meta?.cartId ?? '', language.language),
  }),
);

export const clearBookingError = () => ({ type: CLEAR_BOOKING_ERROR }) as const;
