import { getStepCart, keepStepCart, type StepOfLeg } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

import { readLeg } from '../shared/readLeg';

/**
 * Buys the upgrade with a cart of its own. Answers the one to go back to afterwards: that of the
 * check-in below, if there is one.
 */
export const openUpgradeCart =
  (step: StepOfLeg): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch, getState) => {
    const below = getStepCart(getState(), step);
    const found = await dispatch(readLeg(step));
    if (isFailure(found)) return found;
    dispatch(keepStepCart({ ...step, cart: found.cart }));
    return below ?? found.cart;
  };
