import { useDispatch, useSelector } from 'react-redux';

import { waitForPaint } from '#/platform/idle';
import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch, AppThunk, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { countSavedTrips } from '#/store/trips/savedTripEvents';

const trackSavedTrips = (): AppThunk => (dispatch, getState) =>
  countSavedTrips(getState().profile.myTrips).forEach((event) =>
    dispatch(TrackingActions.trackEventProfileTrips(event)),
  );

/**
 * When the trips that were tracked last had been loaded. Home and My trips share it, so that each
 * list is tracked once.
 */
let lastTrackedAt: number | null = null;

export const useTrackSavedTrips = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const loadedAt = useSelector(({ profile }: RootState) => profile.lastSuccessfulMyTripsCall);
  useVisibleEffect(() => {
    if (loadedAt === null || loadedAt === lastTrackedAt) return;
    lastTrackedAt = loadedAt;
    void waitForPaint().then(() => dispatch(trackSavedTrips()));
  }, [loadedAt]);
};
