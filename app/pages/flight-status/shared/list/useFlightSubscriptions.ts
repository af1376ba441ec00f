import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { enablePushNotifications } from '#/config/enablePushNotifications';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { useStableCallback } from '#/components/page/useStableCallback';
import { getAnimationDuration } from '#/components/page/motion';
import type { FlightStatusGroup } from '#/reducers/flightStatus';
import type { AppDispatch } from '#/store/asyncActions';
import { setUpdatingTripCentralFlightStatus } from '#/store/trips/flightStatusActions';

import { setFlightSubscription, isSaved } from './setFlightSubscription';
import { REMOVE_DURATION_MS } from './RemovableRow';
import { useTemporaryFlag } from './useTemporaryFlag';

export const getFlightKey = (flight: FlightStatusGroup): string =>
  isSaved(flight) ? `${flight.tripCentralId} ${flight.localId}` : flight.localId;

export type FlightSubscriptions = ReturnType<typeof useFlightSubscriptions>;

export const useFlightSubscriptions = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [removedFlightKey, setRemovedFlightKey] = useState<string>();
  const [hasSubscribeFailed, showSubscribeFailed] = useTemporaryFlag(2000);
  const [hasUnsubscribeFailed, showUnsubscribeFailed] = useTemporaryFlag(4000);

  const handleNotify = useStableCallback(async (flight: FlightStatusGroup, value: boolean) => {
    // Disables the switches, because the device may ask for the notification permission.
    dispatch(setUpdatingTripCentralFlightStatus(true));
    // Members get emails about their trips, but not about a single flight.
    if (value && !(await enablePushNotifications())) {
      dispatch(setUpdatingTripCentralFlightStatus(false));
      return;
    }
    if (isSaved(flight)) {
      setRemovedFlightKey(getFlightKey(flight));
      await new Promise((resolve) => setTimeout(resolve, getAnimationDuration(REMOVE_DURATION_MS)));
    }
    const isDone = await dispatch(setFlightSubscription(flight, value));
    setRemovedFlightKey((now) => (now === getFlightKey(flight) ? undefined : now));
    if (!isDone) (value ? showSubscribeFailed : showUnsubscribeFailed)();
  });

  const failure: TranslationKey | false = hasSubscribeFailed
    ? 'NATIVE_FLIGHT_STATUS_SUBSCRIPTION_FAILED'
    : hasUnsubscribeFailed && 'NATIVE_FLIGHT_STATUS_UNSUBSCRIBE_FAILED';
  return { handleNotify, removedFlightKey, failure };
};
