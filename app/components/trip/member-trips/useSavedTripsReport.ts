import { useDispatch, useSelector } from 'react-redux';

import { whenDrawn } from '#/platform/idle';
import { useWhileSeen } from '#/platform/navigation';
import type { AppDispatch, AppThunk, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { countSavedTrips } from '#/store/trips/savedTripEvents';

const reportSavedTrips = (): AppThunk => (dispatch, getState) =>
  countSavedTrips(getState().profile.myTrips).forEach((event) =>
    dispatch(TrackingActions.trackEventProfileTrips(event)),
  );

/** When the list was read that was reported last, from Home or from My trips. */
let reportedReading: number | null = null;

/** Tells analytics what is on the member's list, once after each time that it was read. */
export const useSavedTripsReport = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const readAt = useSelector(({ profile }: RootState) => profile.lastSuccessfulMyTripsCall);
  useWhileSeen(() => {
    if (readAt === null || readAt === reportedReading) return;
    reportedReading = readAt;
    void whenDrawn().then(() => dispatch(reportSavedTrips()));
  }, [readAt]);
};
