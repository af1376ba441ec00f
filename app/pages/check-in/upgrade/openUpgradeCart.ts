import { getStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

import { openCheckInCart, type CheckInCartTarget } from '../shared/checkInCart';

/**
 * Buys the upgrade with a cart of its own. Answers the one to go back to afterwards: that of the
 * check-in below, if there is one.
 */
export const openUpgradeCart =
  (party: CheckInCartTarget): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch, getState) => {
    const below = getStepCart(getState(), party);
    const cart = await dispatch(openCheckInCart(party));
    return isFailure(cart) ? cart : (below ?? cart);
  };
