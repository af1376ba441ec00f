import { keepStepCart, saveStepCart, type StepOfLeg } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

import { readLeg } from './readLeg';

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

/** Goes on with a check-in whose leg has changed: the same people, in a cart that knows of it. */
export const renewCheckIn =
  (party: Party): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch) => {
    const cart = await dispatch(openPartyCart(party));
    if (isFailure(cart)) return cart;
    return dispatch(saveStepCart({ ...party, cart, selectsPassengers: true }));
  };
