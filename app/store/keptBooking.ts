import { getDeviceTime } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';
import { isPerhapsPaid } from '#/store/orders/isPerhapsPaid';

/** The airline keeps a cart for this long after its last change. */
const EXPIRED_SESSION_TIMEOUT = 20 * 60_000;

/** Until when the airline has a cart that changed last at this time. */
export const getCartEnd = (lastUpdate?: number | null): number =>
  (lastUpdate ?? 0) + EXPIRED_SESSION_TIMEOUT;

export const isCartAlive = (lastUpdate?: number | null): boolean =>
  getDeviceTime() < getCartEnd(lastUpdate);

/** Which cart the booking has, also before it is read again after a restart. */
export const getBookingCartId = ({
  booking: { bookingShoppingCart, earlierCart },
}: Pick<RootState, 'booking'>): string | null | undefined =>
  bookingShoppingCart ? bookingShoppingCart.getCartId() : earlierCart?.cartId;

type Kept = Pick<RootState, 'booking' | 'orders'>;

/** Whether the booking was ordered, and nothing says that this was refused. */
export const isBookingOrdered = (state: Kept): boolean =>
  isPerhapsPaid(state, { id: getBookingCartId(state) ?? null });

/** Whether a booking was begun that can go on: its cart is there, and nobody has ordered it. */
export const hasKeptBooking = (state: Kept): boolean => {
  const { shoppingCartLastUpdate, earlierCart, recentSearches } = state.booking;
  return (
    recentSearches.length > 0 &&
    isCartAlive(shoppingCartLastUpdate ?? earlierCart?.lastUpdate) &&
    !isBookingOrdered(state)
  );
};

/** Whether the booking's cart has expired, and what it held is still to be chosen again in a new one. */
export const hasExpiredBooking = (state: Kept): boolean => {
  const { shoppingCartLastUpdate, expiredCart } = state.booking;
  const isOver = shoppingCartLastUpdate !== null && !isCartAlive(shoppingCartLastUpdate);
  return (isOver || expiredCart !== undefined) && !isBookingOrdered(state);
};

/** Whether a booking was begun that the next search for the same trip takes up, with its cart or in a new one. */
export const hasBegunBooking = (state: Kept): boolean =>
  hasKeptBooking(state) || hasExpiredBooking(state);
