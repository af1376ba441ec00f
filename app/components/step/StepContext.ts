import { createContext, useContext } from 'react';

import type { StepControl } from './useStep';

export const StepContext = createContext<StepControl | null>(null);

/** The step that a part of the frame stands in. */
export const useFrame = (): StepControl => {
  const step = useContext(StepContext);
  if (!step) throw new Error('This stands in a `Step` only');
  return step;
};
