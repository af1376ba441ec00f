import { getStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

import { openPartyCart, type Party } from '../shared/renewCheckIn';

/**
 * Buys the upgrade with a cart of its own. Answers the one to go back to afterwards: that of the
 * check-in below, if there is one.
 */
export const openUpgradeCart =
  (party: Party): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch, getState) => {
    const below = getStepCart(getState(), party);
    const cart = await dispatch(openPartyCart(party));
    return isFailure(cart) ? cart : (below ?? cart);
  };
