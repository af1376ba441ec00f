import type { StepControl, StepTrip } from '#/components/step';
import { canSubmitCheckin } from '#/config/flowTypes';

import { hasAmountDue, useFinishStep } from '../shared/useFinishStep';

/** Saves each choice at once. */
export const useExtrasCart = (step: StepControl, trip: StepTrip) => {
  const { cart } = trip;
  const { finish, notices } = useFinishStep(step, trip);

  const saveAndContinue = async () => {
    const hasOpenPrice = cart.getAmountDue() !== cart.getCartTotal();
    const held = hasOpenPrice ? await step.save(cart) : cart;
    if (held) await finish(held);
  };

  return {
    save: step.save,
    saveAndContinue,
    notices,
    /** With nothing to pay, the next press checks everybody in. */
    endsCheckIn:
      canSubmitCheckin(step.props.flowObject) && !hasAmountDue(cart) && cart.getAmountDue() === 0,
  };
};
