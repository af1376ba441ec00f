import { now } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';

/** The airline keeps a cart for this long after its last change. */
const CART_LIFETIME = 20 * 60_000;

/** Whether the airline still has a cart that changed last at this time. */
export const isCartAlive = (lastUpdate?: number | null): boolean =>
  now().getTime() - (lastUpdate ?? 0) < CART_LIFETIME;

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
