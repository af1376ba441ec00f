import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { allowPush } from '#/config/allowPush';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { useStableCallback } from '#/components/page/useStableCallback';
import { motionTime } from '#/components/page/motion';
import type { FlightStatusGroup } from '#/reducers/flightStatus';
import { setUpdatingTripCentralFlightStatus } from '#/store/api/flightStatusActions';
import type { AppDispatch } from '#/store/asyncActions';

import { followFlight, isSaved } from './followFlight';
import { LEAVE_TIME } from './LeavingRow';
import { usePassingFlag } from './usePassingFlag';

export const keyOf = (flight: FlightStatusGroup): string =>
  isSaved(flight) ? `${flight.tripCentralId} ${flight.localId}` : flight.localId;

export type Following = ReturnType<typeof useFollowing>;

/** Turns the notifications of a flight on and off, and tells for a while when that failed. */
export const useFollowing = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [leaving, setLeaving] = useState<string>();
  const [hasFollowFailed, tellFollowFailed] = usePassingFlag(2000);
  const [hasUnfollowFailed, tellUnfollowFailed] = usePassingFlag(4000);

  const handleNotify = useStableCallback(async (flight: FlightStatusGroup, value: boolean) => {
    // From now on the switches wait: the phone may ask whether it should allow alerts.
    dispatch(setUpdatingTripCentralFlightStatus(true));
    // Members get e-mails about their trips, and none about a single flight.
    if (value && !(await allowPush())) {
      dispatch(setUpdatingTripCentralFlightStatus(false));
      return;
    }
    if (isSaved(flight)) {
      setLeaving(keyOf(flight));
      await new Promise((resolve) => setTimeout(resolve, motionTime(LEAVE_TIME)));
    }
    const isDone = await dispatch(followFlight(flight, value));
    setLeaving((now) => (now === keyOf(flight) ? undefined : now));
    if (!isDone) (value ? tellFollowFailed : tellUnfollowFailed)();
  });

  const failure: TranslationKey | false = hasFollowFailed
    ? 'NATIVE_FLIGHT_STATUS_SUBSCRIPTION_FAILED'
    : hasUnfollowFailed && 'NATIVE_FLIGHT_STATUS_UNSUBSCRIBE_FAILED';
  return { handleNotify, leaving, failure };
};
