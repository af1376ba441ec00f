import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { usePushEnabled } from '#/components/account/usePushEnabled';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { NotificationSection } from '#/components/page/NotificationSection';
import { LiveRegion, Text, useTranslations } from '#/components/text';
import { BaggageTracker } from '#/components/trip/baggage-tracker';
import { enablePushNotifications } from '#/config/enablePushNotifications';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { useIsOnline } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { subscribeToTrip } from '#/store/trips/tripActions';
import { getPNRHasNotification } from '#/store/trips/tripStatus';

import { useBagNotifications } from './useBagNotifications';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

interface BagProps {
  onBagAlertsChange: (isOn: boolean) => void;
}

/**
 * The switch keeps the position that the user has chosen until the subscriptions have been fetched
 * again.
 */
const useFlightNotifications = ({ pnr, leg }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const isMember = useSelector(checkIsSignedIn);
  const isOn = useSelector((state: RootState) => getPNRHasNotification(state, pnrCode));
  const [pendingValue, setPendingValue] = useState<boolean>();
  const [failedValue, setFailedValue] = useState<boolean>();
  const isUpdating = useSelector(
    ({ flightStatus }: RootState) => flightStatus.updatingTripCentralFlightStatus,
  );

  const [isChanging, change] = useAsyncCallback(async (shouldSubscribe: boolean) => {
    setPendingValue(shouldSubscribe);
    setFailedValue(undefined);
    // Without push notifications, members still get emails.
    if (shouldSubscribe && !(await enablePushNotifications()) && !isMember) {
      setPendingValue(undefined);
      return;
    }
    const result = await dispatch(
      subscribeToTrip({ pnrCode, alsoByEmail: true, isCanceled: !shouldSubscribe }),
    );
    if (isFailure(result)) {
      setPendingValue(undefined);
      setFailedValue(shouldSubscribe);
      return;
    }
    const { departureAirportCode: origin, arrivalAirportCode: destination } = leg;
    dispatch(
      TrackingActions.trackEventPNRSubscription({
        actionType: shouldSubscribe,
        origin,
        destination,
        pnr: pnrCode,
      }),
    );
  });
  const isBusy = isChanging || isUpdating;
  if (!isBusy && pendingValue !== undefined) setPendingValue(undefined);
  return { isOn: pendingValue ?? isOn, isMember, change, isBusy, failedValue };
};

export const FlightNotifications = ({ pnr, leg, onBagAlertsChange }: Props & BagProps) => {
  const t = useTranslations();
  const isOnline = useIsOnline();
  const flights = useFlightNotifications({ pnr, leg });
  const bags = useBagNotifications({ pnr, leg, onChange: onBagAlertsChange });
  const failure = t(
    flights.failedValue
      ? 'NATIVE_FLIGHT_STATUS_SUBSCRIPTION_FAILED'
      : 'NATIVE_FLIGHT_STATUS_UNSUBSCRIBE_FAILED',
  );
  const tripSegments = pnr.getAllLegs().flatMap(({ segments }) => segments);
  const hasSeveralFlights = tripSegments.filter((flight) => !flight.isTJXSegment()).length > 1;
  // A phone may be subscribed although its notifications are turned off.
  const [hasPush] = usePushEnabled(!flights.isBusy && !bags.isChanging);
  const isMuted = hasPush === false;
  const tripDescription = hasSeveralFlights ? 'NATIVE_FLIGHT_DETAIL_NOTIFICATION_TRIP' : undefined;
  const tracker = bags.isTracked && (
    <BaggageTracker pnrCode={pnr.pnrCode} lastName={pnr.lastName} />
  );
  return (
    <>
      <Card padding={0} style={softShadow}>
        <View style={styles.section}>
          <NotificationSection
            desc={flights.isOn && isMuted ? 'NATIVE_NOTIFICATIONS_OFF' : tripDescription}
            iconName="BELL"
            mutedTitle="NATIVE_FLIGHT_DETAIL_NOTIFICATION_EMAIL"
            onValueChange={flights.change}
            switchDisabled={flights.isBusy || !isOnline}
            title="NATIVE_FLIGHT_DETAIL_NOTIFICATION_TITLE"
            value={flights.isOn && (flights.isMember || !isMuted)}
          />
          {flights.failedValue === !flights.isOn && (
            <LiveRegion role="alert" message={failure}>
              <Text tone="error">{failure}</Text>
            </LiveRegion>
          )}
        </View>
        {!bags.hasSwitch && tracker}
      </Card>
      {bags.hasSwitch && (
        <Card padding={0} style={softShadow}>
          <View style={styles.section}>
            <NotificationSection
              iconName="LUGGAGE"
              onValueChange={bags.change}
              switchDisabled={bags.isBusy || !isOnline}
              title="NATIVE_CKI_BAG_NOTIFY_BANNER_HEADER"
              value={bags.isOn && !isMuted}
            />
          </View>
          {tracker}
        </Card>
      )}
    </>
  );
};

const styles = StyleSheet.create({ section: { paddingVertical: 12, paddingHorizontal: 20 } });
