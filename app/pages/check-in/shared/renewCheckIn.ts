import { keepStepCart, saveStepCart, type StepOfLeg } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

import { readLeg } from './readLeg';
import { withChosenExtras } from './withChosenExtras';

export interface Party extends StepOfLeg {
  /** Nothing for everybody. */
  travelerIds?: readonly string[];
}

/** Reads the leg anew, and takes its new cart for these travellers. */
export const openPartyCart =
  ({ travelerIds, ...step }: Party): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch) => {
    const found = await dispatch(readLeg(step));
    if (isFailure(found)) return found;
    const travelers = found.cart.travelerInfo.toArray();
    const cart = found.cart.updateTravelersSelectedToCheckin(
      travelers.map(({ id }) => ({ id, status: travelerIds?.includes(id ?? '') ?? true })),
    );
    dispatch(keepStepCart({ ...step, cart }));
    return cart;
  };

interface CheckIn extends Party {
  /** The cart so far: what was chosen in it comes along. */
  before: CartPNR | undefined;
}

/** Goes on with a check-in whose leg has changed: the same people, in a cart that knows of it. */
export const renewCheckIn =
  ({ before, ...party }: CheckIn): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch) => {
    const opened = await dispatch(openPartyCart(party));
    if (isFailure(opened)) return opened;
    const cart = before ? withChosenExtras(opened, before) : opened;
    return dispatch(saveStepCart({ ...party, cart, selectsPassengers: true }));
  };
