import type { CartPNR } from '#/models/cart/CartPNR';

/** The carts of a reservation from its one manage-booking cart. They have no type of their own. */
export const generateCarts = (cart: CartPNR): CartPNR[] => [cart.change({ type: undefined })];
