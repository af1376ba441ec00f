import type { CartPNR } from '#/models/cart/CartPNR';

/** The carts of a reservation, one for each leg, from its one manage-booking cart. They have no type of their own. */
export const generateCarts = (
  cart: CartPNR,
  legs: readonly Pick<CartPNR, 'legCode'>[] = [cart],
): CartPNR[] => legs.map(({ legCode }) => cart.change({ type: undefined, legCode }));
