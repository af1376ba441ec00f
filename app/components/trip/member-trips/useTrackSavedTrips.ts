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

/** When the list was read that was reported last, from Home or from My trips. */
let lastTrackedAt: number | null = null;

/** Tells analytics what is on the member's list, once after each time that it was read. */
export const useTrackSavedTrips = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const readAt = useSelector(({ profile }: RootState) => profile.lastSuccessfulMyTripsCall);
  useVisibleEffect(() => {
    if (readAt === null || readAt === lastTrackedAt) return;
    lastTrackedAt = readAt;
    void waitForPaint().then(() => dispatch(trackSavedTrips()));
  }, [readAt]);
};
