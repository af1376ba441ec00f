import type { ReactNode } from 'react';

import { StepUnavailable } from './StepUnavailable';
import { Step } from './Step';
import type { AnyStepControl } from './StepContext';

interface Props<Work> {
  /** Of `useStep` or `useBookingStep`. */
  step: AnyStepControl;
  /** What the step works on: `step.trip`, and `step.cart` in a booking. */
  data?: Work | null;
  children: (work: Work) => ReactNode;
}

/** Draws a step of what it works on. Where that is gone, it says so and leads away. */
export const StepGuard = <Work,>({ step, data, children }: Props<Work>) => {
  if (data) return children(data);
  return (
    <Step step={step} scrollable={false}>
      <StepUnavailable step={step} />
    </Step>
  );
};
