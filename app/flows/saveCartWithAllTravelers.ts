import type { CartPNR } from '#/models/cart/CartPNR';
import { saveShoppingCart } from '#/store/api/cartActions';
import type { Failure, StoreAccess } from '#/store/asyncActions';

/** Saves the cart with every traveller selected, and answers it as the airline holds it then. */
export const saveCartWithAllTravelers = (
  { dispatch, getState }: StoreAccess,
  cart: CartPNR,
): Promise<CartPNR | Failure> => {
  const { language, storefront } = getState();
  const everyone = cart.getAllTravelers().toArray();
  const copy = cart.updateCartTravelers(everyone.map(({ id }) => ({ id, status: true })));
  return dispatch(saveShoppingCart(language.language, storefront.storefront, copy));
};
