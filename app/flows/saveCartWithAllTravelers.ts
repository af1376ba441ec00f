import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { saveShoppingCart } from '#/store/api/cartActions';
import type { Failure, StoreAccess } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

/** Saves the cart with every traveller selected, and answers it as the airline holds it then. */
export const saveCartWithAllTravelers = (
  { dispatch, getState }: StoreAccess,
  cart: CartPNR,
  pnrCode: string,
): Promise<CartPNR | Failure> => {
  const everyone = cart.getAllTravelers().toArray();
  const copy = cart
    // A reservation hands out its check-in carts without a type.
    .updateType(cart.type ?? OPERATION_TYPES.CHECKIN)
    .updateCartTravelers(everyone.map(({ id }) => ({ id, status: true })));
  const state = getState();
  return dispatch(saveShoppingCart(getLanguage(state), getStorefront(state), copy, null, pnrCode));
};
