import Markdown from '#/components/content/markdown/Markdown';
import { Step, createStepTopBar, StepFooter, useStep } from '#/components/step';
import { useTranslations } from '#/components/text';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import waitingListFlow from '#/flows/waitingListFlow';

import { ProhibitedItems } from './ProhibitedItems';
import { StandbyNotice } from './StandbyNotice';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS: LegStepProps & {
      onAccepted?: () => unknown;
      onCancel?: () => unknown;
    };
  }
}

const HazardousMaterials = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS'>) => {
  const { flowObject, onAccepted, onCancel } = props;
  const t = useTranslations();
  const step = useStep(props, {
    name: 'prohibited-items',
    event: null,
    isPristine: true,
  });
  return (
    <Step
      step={step}
      footer={
        <StepFooter
          button={{
            text: t('NATIVE_BUTTON_ACCEPT'),
            onPress: onAccepted ?? step.next,
          }}
          otherButton={{
            text: t('NATIVE_BUTTON_CANCEL'),
            onPress: onCancel ?? step.exitFlow,
          }}
        >
          <Markdown>
            {t('NATIVE_HAZARDOUS_MATERIALS_ACCEPT_DESCRIPTION', {
              link: t('NATIVE_HAZARDOUS_MATERIALS_MORE_INFO_URL'),
            })}
          </Markdown>
        </StepFooter>
      }
    >
      {flowObject === waitingListFlow ? (
        step.trip && <StandbyNotice leg={step.trip.leg} />
      ) : (
        <ProhibitedItems />
      )}
    </Step>
  );
};

HazardousMaterials.navigatorButtons = createStepTopBar({
  title: 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PASSENGER_DETAILS',
  showClose: false,
});

export default HazardousMaterials;
