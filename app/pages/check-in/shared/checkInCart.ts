import { setStepCart, saveStepCart, type StepTarget } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

import { fetchCheckInLeg } from './fetchCheckInLeg';
import { restoreUnpaidExtras } from './restoreUnpaidExtras';

export interface CheckInCartTarget extends StepTarget {
  /** Nothing for everybody. */
  travelerIds?: readonly string[];
}

/** Reads the leg anew, and takes its new cart for these travellers. */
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
  /** The cart so far: what was chosen in it comes along. */
  before: CartPNR | undefined;
}

/** Goes on with a check-in whose leg has changed: the same people, in a cart that knows of it. */
export const reloadCheckInCart =
  ({ before, ...party }: CheckIn): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch) => {
    const opened = await dispatch(openCheckInCart(party));
    if (isFailure(opened)) return opened;
    const cart = before ? restoreUnpaidExtras(opened, before) : opened;
    return dispatch(saveStepCart({ ...party, cart, selectsPassengers: true }));
  };
