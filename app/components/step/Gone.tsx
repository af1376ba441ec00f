import { ButtonGeneral } from '#/components/controls/button-general';
import { PageMessage } from '#/components/page/PageMessage';
import { useIsLong } from '#/components/page/useIsLong';
import { useTexts } from '#/components/text';

import type { AnyStepControl } from './StepContext';

interface Props {
  step: Pick<AnyStepControl, 'place' | 'missing' | 'leave'>;
}

/** A cart that changes hands is missing for a moment, which nobody needs to be told. */
export const Gone = ({ step }: Props) => {
  const t = useTexts();
  if (!useIsLong()) return null;
  const kind = step.place ? 'BOOKING' : (step.missing ?? 'TRIP');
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
