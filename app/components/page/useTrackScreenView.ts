import { useRef } from 'react';
import { useDispatch } from 'react-redux';

import { formatVisitDuration } from '#/config/formatVisitDuration';
import { getDeviceTime } from '#/platform/clock';
import { waitForPaint } from '#/platform/idle';
import { useScreenEvents } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/**
 * Tracks how long a screen was visible, each time it is closed or covered. Screens without a name
 * are not tracked.
 */
export const useTrackScreenView = (screenName?: string): void => {
  const dispatch = useDispatch<AppDispatch>();
  const enteredAt = useRef(0);
  useScreenEvents({
    componentDidAppear: () => {
      enteredAt.current = getDeviceTime();
    },
    componentDidDisappear: () => {
      if (!screenName) return;
      const time = formatVisitDuration(getDeviceTime() - enteredAt.current);
      // Tracking must not delay the next screen.
      void waitForPaint().then(() =>
        dispatch(TrackingActions.trackEventScreenViews({ screenName, time })),
      );
    },
  });
};
