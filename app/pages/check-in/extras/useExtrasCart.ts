import type { StepControl, StepTrip } from '#/components/step';
import { checksIn } from '#/config/flowTypes';

import { isDue, useFinish } from '../shared/useFinish';

/** Saves each choice at once. */
export const useExtrasCart = (step: StepControl, trip: StepTrip) => {
  const { cart } = trip;
  const { finish, notices } = useFinish(step, trip);

  const goOn = async () => {
    const hasOpenPrice = cart.getAmountDue() !== cart.getCartTotal();
    const held = hasOpenPrice ? await step.save(cart) : cart;
    if (held) await finish(held);
  };

  return {
    save: step.save,
    goOn,
    notices,
    /** With nothing to pay, the next press checks everybody in. */
    endsCheckIn: checksIn(step.props.flowObject) && !isDue(cart) && cart.getAmountDue() === 0,
  };
};
