import { getStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

import { openCheckInCart, type CheckInCartTarget } from '../shared/checkInCart';

/**
 * Opens a separate cart for the upgrade. Resolves with the cart to restore when the upgrade closes:
 * that of the current check-in, if there is one.
 */
export const openUpgradeCart =
  (target: CheckInCartTarget): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch, getState) => {
    const checkInCart = getStepCart(getState(), target);
    const cart = await dispatch(openCheckInCart(target));
    return isFailure(cart) ? cart : (checkInCart ?? cart);
  };
