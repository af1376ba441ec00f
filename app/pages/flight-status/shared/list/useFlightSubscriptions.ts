import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { enablePushNotifications } from '#/config/enablePushNotifications';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { useStableCallback } from '#/components/page/useStableCallback';
import { getAnimationDuration } from '#/components/page/motion';
import type { FlightStatusGroup } from '#/reducers/flightStatus';
import { setUpdatingTripCentralFlightStatus } from '#/store/api/flightStatusActions';
import type { AppDispatch } from '#/store/asyncActions';

import { setFlightSubscription, isSaved } from './setFlightSubscription';
import { REMOVE_DURATION_MS } from './RemovableRow';
import { useTemporaryFlag } from './useTemporaryFlag';

export const getFlightKey = (flight: FlightStatusGroup): string =>
  isSaved(flight) ? `${flight.tripCentralId} ${flight.localId}` : flight.localId;

export type FlightSubscriptions = ReturnType<typeof useFlightSubscriptions>;

/** Turns the notifications of a flight on and off, and tells for a while when that failed. */
export const useFlightSubscriptions = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [removedFlightKey, setLeaving] = useState<string>();
  const [hasFollowFailed, tellFollowFailed] = useTemporaryFlag(2000);
  const [hasUnfollowFailed, tellUnfollowFailed] = useTemporaryFlag(4000);

  const handleNotify = useStableCallback(async (flight: FlightStatusGroup, value: boolean) => {
    // From now on the switches wait: the phone may ask whether it should allow alerts.
    dispatch(setUpdatingTripCentralFlightStatus(true));
    // Members get e-mails about their trips, and none about a single flight.
    if (value && !(await enablePushNotifications())) {
      dispatch(setUpdatingTripCentralFlightStatus(false));
      return;
    }
    if (isSaved(flight)) {
      setLeaving(getFlightKey(flight));
      await new Promise((resolve) => setTimeout(resolve, getAnimationDuration(REMOVE_DURATION_MS)));
    }
    const isDone = await dispatch(setFlightSubscription(flight, value));
    setLeaving((now) => (now === getFlightKey(flight) ? undefined : now));
    if (!isDone) (value ? tellFollowFailed : tellUnfollowFailed)();
  });

  const failure: TranslationKey | false = hasFollowFailed
    ? 'NATIVE_FLIGHT_STATUS_SUBSCRIPTION_FAILED'
    : hasUnfollowFailed && 'NATIVE_FLIGHT_STATUS_UNSUBSCRIBE_FAILED';
  return { handleNotify, removedFlightKey, failure };
};
