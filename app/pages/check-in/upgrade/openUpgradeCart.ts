import { getStepCart, keepStepCart, type StepOfLeg } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

import { readLeg } from '../shared/readLeg';

interface Upgrade extends StepOfLeg {
  travelerIds?: readonly string[];
}

/**
 * Buys the upgrade with a cart of its own. Answers the one to go back to afterwards: that of the
 * check-in below, if there is one.
 */
export const openUpgradeCart =
  ({ travelerIds, ...step }: Upgrade): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch, getState) => {
    const below = getStepCart(getState(), step);
    const found = await dispatch(readLeg(step));
    if (isFailure(found)) return found;
    const moves = (id = '') => travelerIds?.includes(id) ?? true;
    const everybody = found.cart.travelerInfo.toArray();
    const cart = found.cart.updateTravelersSelectedToCheckin(
      everybody.map(({ id }) => ({ id, status: moves(id) })),
    );
    dispatch(keepStepCart({ ...step, cart }));
    return below ?? cart;
  };
