import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from '#/models/booking/BookingTravelerSimplifiedModel';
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

/** Which cart the airline holds for the booking, and at which step it is. */
const getCartReference = (booking: BookingState): BookingState['earlierCart'] => {
  const { bookingShoppingCart, shoppingCartLastUpdate, earlierCart } = booking;
  const place = booking.currentBookingFlowIndex;
  const cartId = bookingShoppingCart?.getCartId();
  return cartId && shoppingCartLastUpdate
    ? { cartId, lastUpdate: shoppingCartLastUpdate, place }
    : earlierCart;
};

/** Seats and extras stand in the cart. */
const toPerson = ({
  ancillaries: _ancillaries,
  segmentChoices: _seats,
  ...person
}: BookingTravelerSimplifiedModel): BookingPassenger =>
  Object.fromEntries(Object.entries(person).filter(([, value]) => value !== null && value !== ''));

/** The searches stay for good, the cart and its travellers until the next booking. Each traveller is a secret. */
export const persistedBooking: PersistedSlice<BookingState> = {
  isAtomic: true,
  serialize: (booking): StoredBooking => ({
    recentSearches: booking.recentSearches,
    earlierCart: getCartReference(booking),
    faresBeforeSeats: booking.faresBeforeSeats,
    // The days of the cart's flights, where others were chosen than those searched for.
    newDepartingDate: booking.newDepartingDate,
    newReturningDate: booking.newReturningDate,
    hasAcceptedTUACharge: booking.hasAcceptedTUACharge,
  }),
  getParts: ({ selectedPassengers = [] }) =>
    Object.fromEntries(
      Object.entries(selectedPassengers)
        .filter(([, traveler]) => traveler)
        .map(([place, traveler]) => [`${TRAVELER}${place}`, traveler]),
    ),
  serializePart: (traveler: BookingTravelerSimplifiedModel) => ({ [SEALED]: toPerson(traveler) }),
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
