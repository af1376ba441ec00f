import type { CartPNR } from '#/models/cart/CartPNR';

/**
 * Splits the single manage-booking cart of a reservation into one cart for each leg. These carts
 * have no `type`.
 */
export const generateCarts = (
  cart: CartPNR,
  legs: readonly Pick<CartPNR, 'legCode'>[] = [cart],
): CartPNR[] => legs.map(({ legCode }) => cart.change({ type: undefined, legCode }));
