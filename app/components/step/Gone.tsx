import { ButtonGeneral } from '#/components/controls/button-general';
import { PageMessage } from '#/components/page/PageMessage';
import { useIsLong } from '#/components/page/useIsLong';
import { useTexts } from '#/components/text';

import type { BookingStepControl } from './useBookingStep';
import type { StepControl } from './useStep';

interface Props {
  step: Pick<StepControl, 'missing' | 'leave'> | Pick<BookingStepControl, 'place' | 'leave'>;
}

/** A cart that changes hands is missing for a moment, which nobody needs to be told. */
export const Gone = ({ step }: Props) => {
  const t = useTexts();
  if (!useIsLong()) return null;
  const kind = 'place' in step ? 'BOOKING' : (step.missing ?? 'TRIP');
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
