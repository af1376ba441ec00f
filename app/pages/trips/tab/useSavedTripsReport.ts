import { useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useWhileSeen } from '#/platform/navigation';
import type { AppDispatch, AppThunk, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { countSavedTrips } from '#/store/trips/savedTripEvents';

const reportSavedTrips = (): AppThunk => (dispatch, getState) =>
  countSavedTrips(getState().profile.myTrips).forEach((event) =>
    dispatch(TrackingActions.trackEventProfileTrips(event)),
  );

/** Tells analytics what is on the member's list, once after each time that it was read. */
export const useSavedTripsReport = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const readAt = useSelector(({ profile }: RootState) => profile.lastSuccessfulMyTripsCall);
  const reported = useRef<number>(null);
  useWhileSeen(() => {
    if (reported.current === readAt) return;
    reported.current = readAt;
    if (readAt !== null) dispatch(reportSavedTrips());
  }, [readAt]);
};
