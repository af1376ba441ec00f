import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { whenDrawn } from '#/platform/idle';
import { useWhileSeen } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { readMemberTrips } from '#/store/trips/readMemberTrips';

/** Whether the list of a member has never come to this device, so that nobody knows of trips on it. */
export const checkIsUnread = (state: RootState): boolean =>
  checkIsSignedIn(state) && state.profile.lastSuccessfulMyTripsCall === null;

/**
 * Keeps the trips of a member in step with the airline's list whenever somebody comes to look. Answers whether it
 * has tried.
 */
export const useMemberTrips = (): boolean => {
  const [hasTried, setTried] = useState(false);
  const dispatch = useDispatch<AppDispatch>();
  const hasPaid = useSelector(({ profile }: RootState) => profile.isPaidSomeFlightOnHold);
  useWhileSeen(() => {
    // First they see what is known.
    void whenDrawn()
      .then(() => dispatch(readMemberTrips()))
      .then(() => setTried(true));
  }, [hasPaid]);
  return hasTried;
};
