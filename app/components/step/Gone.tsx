import { ButtonGeneral } from '#/components/controls/button-general';
import { PageMessage } from '#/components/page/PageMessage';
import { useIsLong } from '#/components/page/useIsLong';
import { useTexts } from '#/components/text';

import type { AnyStepControl } from './StepContext';

/** A cart that changes hands is missing for a moment, which nobody needs to be told. */
export const Gone = ({ step }: { step: AnyStepControl }) => {
  const t = useTexts();
  if (!useIsLong()) return null;
  const kind = 'place' in step ? 'BOOKING' : step.isLegGone ? 'LEG' : 'TRIP';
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
