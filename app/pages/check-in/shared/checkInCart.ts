import { setStepCart, resaveStepCart, type StepTarget } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

import { fetchCheckInLeg } from './fetchCheckInLeg';
import { restoreUnpaidExtras } from './restoreUnpaidExtras';

export interface CheckInCartTarget extends StepTarget {
  travelerIds?: readonly string[];
}

export const openCheckInCart =
  ({ travelerIds, ...step }: CheckInCartTarget): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch) => {
    const found = await dispatch(fetchCheckInLeg(step));
    if (isFailure(found)) return found;
    const travelers = found.cart.travelerInfo.toArray();
    const cart = found.cart.updateTravelersSelectedToCheckin(
      travelers.map(({ id }) => ({ id, status: travelerIds?.includes(id ?? '') ?? true })),
    );
    dispatch(setStepCart({ ...step, cart }));
    return cart;
  };

interface CheckIn extends CheckInCartTarget {
  before: CartPNR | undefined;
}

export const reloadCheckInCart =
  ({ before, ...target }: CheckIn): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch) => {
    const opened = await dispatch(openCheckInCart(target));
    if (isFailure(opened)) return opened;
    const cart = before ? restoreUnpaidExtras(opened, before) : opened;
    return dispatch(resaveStepCart({ ...target, cart, selectsPassengers: true }));
  };
