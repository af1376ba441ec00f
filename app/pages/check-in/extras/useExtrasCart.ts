import { useRef } from 'react';

import type { StepControl, StepTrip } from '#/components/step';
import { FlowNames } from '#/flows/FlowNames';
import type { CartPNR } from '#/models/cart/CartPNR';

import { isDue, useFinish } from '../shared/useFinish';

/** Saves each choice at once. The way on saves again what the airline has refused. */
export const useExtrasCart = (step: StepControl, trip: StepTrip) => {
  const { cart } = trip;
  const { finish, notices } = useFinish(step, trip);
  const isUnsaved = useRef(false);

  const save = async (changed: CartPNR) => {
    const saved = await step.save(changed);
    isUnsaved.current = !saved;
    return saved;
  };

  const goOn = async () => {
    const hasOpenPrice = cart.getAmountDue() !== cart.getCartTotal();
    const held = isUnsaved.current || hasOpenPrice ? await save(cart) : cart;
    if (held) await finish(held);
  };

  return {
    save,
    goOn,
    notices,
    /** With nothing to pay, the next press checks everybody in. */
    endsCheckIn:
      step.props.flowObject.name === FlowNames.CHECKIN && !isDue(cart) && cart.getAmountDue() === 0,
  };
};
