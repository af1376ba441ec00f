import { type TransitionFunction, useTransition } from 'react';

/**
 * Shows a press at once, and renders its effect in a transition, as that may take long. Returns
 * whether the element looks open, and the function to call on a press.
 */
export const useOptimisticToggle = (isOpen: boolean, toggle: TransitionFunction) => {
  const [isChanging, startToggle] = useTransition();
  return [isOpen !== isChanging, () => startToggle(toggle)] as const;
};
