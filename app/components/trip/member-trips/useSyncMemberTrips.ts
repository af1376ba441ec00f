import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { waitForPaint } from '#/platform/idle';
import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { refreshStaleMemberTrips } from '#/store/trips/refreshStaleMemberTrips';

/** Whether the list of a member has never come to this device, so that nobody knows of trips on it. */
export const hasNeverLoadedMemberTrips = (state: RootState): boolean =>
  checkIsSignedIn(state) && state.profile.lastSuccessfulMyTripsCall === null;

/**
 * Keeps the trips of a member in step with the airline's list whenever somebody comes to look. Answers whether it
 * has tried.
 */
export const useSyncMemberTrips = (): boolean => {
  const [hasTried, setTried] = useState(false);
  const dispatch = useDispatch<AppDispatch>();
  const hasPaid = useSelector(({ profile }: RootState) => profile.isPaidSomeFlightOnHold);
  useVisibleEffect(() => {
    // First they see what is known.
    void waitForPaint()
      .then(() => dispatch(refreshStaleMemberTrips()))
      .then(() => setTried(true));
  }, [hasPaid]);
  return hasTried;
};
