import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { waitForPaint } from '#/platform/idle';
import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { refreshStaleMemberTrips } from '#/store/trips/refreshStaleMemberTrips';

export const hasNeverLoadedMemberTrips = (state: RootState): boolean =>
  checkIsSignedIn(state) && state.profile.lastSuccessfulMyTripsCall === null;

/**
 * Refreshes the member's trips if they are stale when the screen becomes visible. Returns true once
 * that has ended, even if it failed.
 */
export const useSyncMemberTrips = (): boolean => {
  const [hasTried, setHasTried] = useState(false);
  const dispatch = useDispatch<AppDispatch>();
  const hasPaid = useSelector(({ profile }: RootState) => profile.isPaidSomeFlightOnHold);
  useVisibleEffect(() => {
    void waitForPaint()
      .then(() => dispatch(refreshStaleMemberTrips()))
      .then(() => setHasTried(true));
  }, [hasPaid]);
  return hasTried;
};
