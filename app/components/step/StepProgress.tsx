import { useDispatch } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { VisualItineraryStatus } from './check-in-breadcrumb';
import type { StepControl } from './useStep';

interface Props {
  step: StepControl;
  checkInStep: number;
  isAboutDocuments?: boolean;
}

export const StepProgress = ({ step, checkInStep, isAboutDocuments }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const { componentId, flowObject, pnrCode, legCode, isModal } = step.props;
  const trackPress = useStableCallback(() =>
    dispatch(TrackingActions.trackEventTouchBreadcrumb(`step_${checkInStep}`)),
  );
  return (
    <VisualItineraryStatus
      {...{ componentId, flowObject, pnrCode, legCode, isModal }}
      step={checkInStep}
      isLegStandByReservation={step.trip?.leg.standByReservation}
      showExtraOnFirstStep={isAboutDocuments}
      handleBreadcrumb={trackPress}
    />
  );
};
