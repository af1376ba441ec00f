import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { metrics } from '#/config/theme';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { VisualItineraryStatus } from './check-in-breadcrumb';
import { useFrame } from './StepContext';

/** Where the step stands among the others, and the way back to the earlier ones. */
export const StepProgress = ({ progress }: { progress: number }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { props, trip } = useFrame();
  const { componentId, flowObject, pnrCode = '', legCode = '' } = props;
  const isLegStandByReservation = trip?.leg.standByReservation;
  // It stays the same while things are chosen in the step.
  return useMemo(
    () => (
      <>
        <View style={styles.place} />
        <VisualItineraryStatus
          {...{ componentId, flowObject, pnrCode, legCode, isLegStandByReservation }}
          step={progress}
          handleBreadcrumb={() =>
            dispatch(TrackingActions.trackEventTouchBreadcrumb(`step_${progress}`))
          }
        />
      </>
    ),
    [componentId, flowObject, pnrCode, legCode, isLegStandByReservation, progress, dispatch],
  );
};

// The bar drops down over the screen, so it takes up no room by itself.
const styles = StyleSheet.create({ place: { height: metrics.scale(55) } });
