import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from '#/models/booking/BookingTravelerSimplifiedModel';
import type { BookingState } from '#/reducers/bookingState';
import { hasFlightForEachLeg } from '#/store/booking/bookingSelectors';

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

const getCartReference = (booking: BookingState): BookingState['earlierCart'] => {
  const { bookingShoppingCart, shoppingCartLastUpdate, earlierCart } = booking;
  const stepIndex = booking.currentBookingFlowIndex;
  const cartId = bookingShoppingCart?.getCartId();
  return cartId && shoppingCartLastUpdate
    ? {
        cartId,
        lastUpdate: shoppingCartLastUpdate,
        place: stepIndex,
        isFareLocked: bookingShoppingCart?.isFareLockOfferSelected,
        ...(!hasFlightForEachLeg({ booking }) && {
          unsavedFlights: bookingShoppingCart?.fareChoices,
        }),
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
