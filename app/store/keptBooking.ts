import { getDeviceTime } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';

/** The airline keeps a cart for this long after its last change. */
const EXPIRED_SESSION_TIMEOUT = 20 * 60_000;

/** Until when the airline has a cart that changed last at this time. */
export const getCartEnd = (lastUpdate?: number | null): number =>
  (lastUpdate ?? 0) + EXPIRED_SESSION_TIMEOUT;

export const isCartAlive = (lastUpdate?: number | null): boolean =>
  getDeviceTime() < getCartEnd(lastUpdate);

/** Whether a booking was begun that can go on: its cart is there, and nobody has ordered it. */
export const hasKeptBooking = ({ booking, orders }: Pick<RootState, 'booking' | 'orders'>) => {
  const { bookingShoppingCart, shoppingCartLastUpdate, earlierCart, recentSearches } = booking;
  const cartId = bookingShoppingCart?.getCartId() ?? earlierCart?.cartId;
  return (
    recentSearches.length > 0 &&
    isCartAlive(shoppingCartLastUpdate ?? earlierCart?.lastUpdate) &&
    !orders.some((order) => order.cartId === cartId && order.state !== 'refused')
  );
};
