import { useRef } from 'react';
import { useDispatch } from 'react-redux';

import { formatVisitDuration } from '#/config/formatVisitDuration';
import { getDeviceTime } from '#/platform/clock';
import { waitForPaint } from '#/platform/idle';
import { useScreenEvents } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/** Reports how long a screen was in view, each time that it is left or covered, by its name in analytics. One without a name is not reported. */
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
      // What has been opened shall not wait for it.
      void waitForPaint().then(() =>
        dispatch(TrackingActions.trackEventScreenViews({ screenName, time })),
      );
    },
  });
};
