import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from '#/models/booking/BookingTravelerSimplifiedModel';
import type { FareSelection } from '#/models/booking/selectFare';
import type { BookingState } from '#/reducers/bookingState';

import type { PersistedSlice } from './PersistedSlice';
import { SEALED } from './serializeWithoutSecrets';

type StoredBooking = Pick<
  BookingState,
  | 'recentSearches'
  | 'earlierCart'
  | 'faresBeforeSeats'
  | 'newDepartingDate'
  | 'newReturningDate'
  | 'hasAcceptedTUACharge'
>;

const TRAVELER = 'traveler';

const RESULTS_STEP = 2;

/** Later steps open once the server has the flights. */
const getOutboundSelection = ({
  bookingShoppingCart: cart,
  currentBookingFlowIndex: step = RESULTS_STEP,
}: BookingState): FareSelection | undefined => {
  const { segments = null, legFare } = cart?.fareChoices?.collection.first() ?? {};
  return cart?.travelersCode && legFare && step <= RESULTS_STEP
    ? { legIndex: 0, travelersCode: cart.travelersCode, segments, legFare }
    : undefined;
};

const getCartReference = (booking: BookingState): BookingState['earlierCart'] => {
  const { bookingShoppingCart, shoppingCartLastUpdate, earlierCart } = booking;
  const cartId = bookingShoppingCart?.getCartId();
  return cartId && shoppingCartLastUpdate
    ? {
        cartId,
        lastUpdate: shoppingCartLastUpdate,
        place: booking.currentBookingFlowIndex,
        isFareLocked: bookingShoppingCart?.isFareLockOfferSelected,
        outbound: getOutboundSelection(booking),
      }
    : earlierCart;
};

/** The seats and ancillaries are in the cart. */
const omitSelections = ({
  ancillaries: _ancillaries,
  segmentChoices: _seats,
  ...person
}: BookingTravelerSimplifiedModel): BookingPassenger =>
  Object.fromEntries(Object.entries(person).filter(([, value]) => value !== null && value !== ''));

/**
 * Stores the searches permanently, and the cart and its travelers until the next booking. Travelers
 * are in protected storage.
 */
export const persistedBooking: PersistedSlice<BookingState> = {
  isAtomic: true,
  serialize: (booking): StoredBooking => ({
    recentSearches: booking.recentSearches,
    earlierCart: getCartReference(booking),
    faresBeforeSeats: booking.faresBeforeSeats,
    // The dates of the flights in the cart, if they differ from those of the search.
    newDepartingDate: booking.newDepartingDate,
    newReturningDate: booking.newReturningDate,
    hasAcceptedTUACharge: booking.hasAcceptedTUACharge,
  }),
  getParts: ({ selectedPassengers = [] }) =>
    Object.fromEntries(
      Object.entries(selectedPassengers)
        .filter(([, traveler]) => traveler)
        .map(([index, traveler]) => [`${TRAVELER}${index}`, traveler]),
    ),
  serializePart: (traveler: BookingTravelerSimplifiedModel) => ({
    [SEALED]: omitSelections(traveler),
  }),
  deserialize: (stored: StoredBooking, { parts }) => {
    const selectedPassengers: BookingTravelerSimplifiedModel[] = [];
    for (const [name, { sealed }] of Object.entries<{ sealed: BookingPassenger | '' }>(parts)) {
      if (sealed) {
        selectedPassengers[Number(name.slice(TRAVELER.length))] =
          new BookingTravelerSimplifiedModel(sealed);
      }
    }
    return { ...stored, ...(selectedPassengers.length > 0 && { selectedPassengers }) };
  },
};
