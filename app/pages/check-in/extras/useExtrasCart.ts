import type { StepControl, StepTrip } from '#/components/step';
import { canSubmitCheckin } from '#/config/flowTypes';

import { hasAmountDue, useFinishStep } from '../shared/useFinishStep';

export const useExtrasCart = (step: StepControl, trip: StepTrip) => {
  const { cart } = trip;
  const { finish, notices } = useFinishStep(step, trip);

  const saveAndContinue = async () => {
    const isSaved = !cart.hasUnsavedChanges && cart.getAmountDue() === cart.getCartTotal();
    const savedCart = isSaved ? cart : await step.save(cart);
    if (savedCart) await finish(savedCart);
  };

  return {
    save: step.save,
    saveAndContinue,
    notices,
    endsCheckIn:
      canSubmitCheckin(step.props.flowObject) && !hasAmountDue(cart) && cart.getAmountDue() === 0,
  };
};
