import type { ReactNode } from 'react';

import { ButtonGeneral } from '#/components/controls/button-general';
import { PageMessage } from '#/components/page/PageMessage';
import { useIsLong } from '#/components/page/useIsLong';
import { useTexts } from '#/components/text';

import { Step } from './Step';
import type { AnyStepControl } from './StepContext';

/** A cart that changes hands is missing for a moment, which nobody needs to be told. */
const Gone = ({ step }: { step: AnyStepControl }) => {
  const t = useTexts();
  if (!useIsLong()) return null;
  const kind = 'place' in step ? 'BOOKING' : 'TRIP';
  return (
    <PageMessage
      icon="CLOCK"
      title={t(`NATIVE_STEP_GONE_${kind}_TITLE`)}
      text={t(`NATIVE_STEP_GONE_${kind}_TEXT`)}
    >
      <ButtonGeneral size="big" onPress={step.leave}>
        {t(`NATIVE_STEP_GONE_${kind}_CTA`)}
      </ButtonGeneral>
    </PageMessage>
  );
};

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
