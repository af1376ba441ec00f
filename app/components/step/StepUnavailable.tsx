import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { PageMessage } from '#/components/page/PageMessage';
import { useHasElapsed } from '#/components/page/useHasElapsed';
import { useOpaqueTopBar } from '#/components/page/useOpaqueTopBar';
import { useTranslations } from '#/components/text';
import { useScreenId } from '#/platform/navigation';

import type { AnyStepControl } from './StepContext';

interface Props {
  step: Pick<AnyStepControl, 'stepNumber' | 'missing' | 'exitFlow'>;
}

/**
 * Tells the user that the data of a step is gone. It waits a moment first, because a cart is
 * missing briefly while it is being replaced.
 */
export const StepUnavailable = ({ step }: Props) => {
  const t = useTranslations();
  useOpaqueTopBar(useScreenId());
  if (!useHasElapsed()) return null;
  const kind = step.stepNumber ? 'BOOKING' : (step.missing ?? 'TRIP');
  return (
    <PageMessage
      icon="CLOCK"
      title={t(`NATIVE_STEP_GONE_${kind}_TITLE`)}
      text={t(`NATIVE_STEP_GONE_${kind}_TEXT`)}
    >
      <ButtonGeneral size="big" onPress={step.exitFlow}>
        {t(`NATIVE_STEP_GONE_${kind}_CTA`)}
      </ButtonGeneral>
    </PageMessage>
  );
};
