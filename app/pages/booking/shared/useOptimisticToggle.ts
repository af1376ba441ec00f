import { type TransitionFunction, useTransition } from 'react';

/**
 * A press that opens or closes much shows at once, and the rest follows with a later picture. Answers whether it
 * looks open, and what to do on a press.
 */
export const useOptimisticToggle = (isOpen: boolean, toggle: TransitionFunction) => {
  const [isChanging, change] = useTransition();
  return [isOpen !== isChanging, () => change(toggle)] as const;
};
