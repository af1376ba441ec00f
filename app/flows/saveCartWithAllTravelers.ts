import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { saveShoppingCart } from '#/store/api/cartActions';
import type { Failure, StoreAccess } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

export const saveCartWithAllTravelers = (
  { dispatch, getState }: StoreAccess,
  cart: CartPNR,
  pnrCode: string,
): Promise<CartPNR | Failure> => {
  const travelers = cart.getAllTravelers().toArray();
  const copy = cart
    // The check-in carts of a reservation have no type.
    .updateType(cart.type ?? OPERATION_TYPES.CHECKIN)
    .updateCartTravelers(travelers.map(({ id }) => ({ id, status: true })));
  const state = getState();
  return dispatch(
    saveShoppingCart({
      language: getLanguage(state),
      storefront: getStorefront(state),
      cart: copy,
      pnrCode,
    }),
  );
};
