import type { ReactNode } from 'react';

import { Gone } from './Gone';
import { Step } from './Step';
import type { AnyStepControl } from './StepContext';

interface Props<Work> {
  /** Of `useStep` or `useBookingStep`. */
  step: AnyStepControl;
  /** What the step works on: `step.trip`, and `step.cart` in a booking. */
  work?: Work | null;
  children: (work: Work) => ReactNode;
}

/** Draws a step of what it works on. Where that is gone, it says so and leads away. */
export const StepOf = <Work,>({ step, work, children }: Props<Work>) => {
  if (work) return children(work);
  return (
    <Step step={step} scrolls={false}>
      <Gone step={step} />
    </Step>
  );
};
