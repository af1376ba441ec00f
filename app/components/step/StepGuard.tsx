import type { ReactNode } from 'react';

import { StepUnavailable } from './StepUnavailable';
import { Step } from './Step';
import type { AnyStepControl } from './StepContext';

interface Props<Work> {
  step: AnyStepControl;
  /** What the step cannot do without: `step.trip`, or `step.cart` in a booking. */
  data?: Work | null;
  children: (work: Work) => ReactNode;
}

export const StepGuard = <Data,>({ step, data, children }: Props<Data>) => {
  if (data) return children(data);
  return (
    <Step step={step} scrollable={false}>
      <StepUnavailable step={step} />
    </Step>
  );
};
