import { createContext, useContext } from 'react';

import type { BookingStepControl } from './useBookingStep';
import type { StepControl } from './useStep';

/** Only steps of a new booking have a `stepNumber`. */
export type AnyStepControl =
  | (StepControl & { stepNumber?: undefined })
  | (BookingStepControl & { trip?: undefined; missing?: undefined });

export const StepContext = createContext<AnyStepControl | null>(null);

export const useStepContext = (): AnyStepControl => {
  const step = useContext(StepContext);
  if (!step) throw new Error('This stands in a `Step` only');
  return step;
};
