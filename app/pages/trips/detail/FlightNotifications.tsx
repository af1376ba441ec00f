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
  /** Hears whether news of bags are on, when that has changed. */
  onBagAlertsChange: (isOn: boolean) => void;
}

/** The switch for news of the flights. It stands as wished until the list of followed flights has come. */
const useFlightNotifications = ({ pnr, leg }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const isMember = useSelector(checkIsSignedIn);
  const isOn = useSelector((state: RootState) => getPNRHasNotification(state, pnrCode));
  const [wish, setWish] = useState<boolean>();
  const [failedWish, setFailedWish] = useState<boolean>();
  const isUpdating = useSelector(
    ({ flightStatus }: RootState) => flightStatus.updatingTripCentralFlightStatus,
  );

  const [isChanging, change] = useAsyncCallback(async (isWanted: boolean) => {
    setWish(isWanted);
    setFailedWish(undefined);
    // Members also get e-mails.
    if (isWanted && !(await enablePushNotifications()) && !isMember) {
      setWish(undefined);
      return;
    }
    const answer = await dispatch(
      subscribeToTrip({ pnrCode, alsoByEmail: true, isCanceled: !isWanted }),
    );
    if (isFailure(answer)) {
      setWish(undefined);
      setFailedWish(isWanted);
      return;
    }
    const { departureAirportCode: origin, arrivalAirportCode: destination } = leg;
    dispatch(
      TrackingActions.trackEventPNRSubscription({
        actionType: isWanted,
        origin,
        destination,
        pnr: pnrCode,
      }),
    );
  });
  const isBusy = isChanging || isUpdating;
  if (!isBusy && wish !== undefined) setWish(undefined);
  return { isOn: wish ?? isOn, isMember, change, isBusy, failedWish };
};

/** What the traveller is told of without asking: changes of the flights, and where the bags are. */
export const FlightNotifications = ({ pnr, leg, onBagAlertsChange }: Props & BagProps) => {
  const t = useTranslations();
  const isOnline = useIsOnline();
  const flights = useFlightNotifications({ pnr, leg });
  const bags = useBagNotifications({ pnr, leg, onChange: onBagAlertsChange });
  const failure = t(
    flights.failedWish
      ? 'NATIVE_FLIGHT_STATUS_SUBSCRIPTION_FAILED'
      : 'NATIVE_FLIGHT_STATUS_UNSUBSCRIBE_FAILED',
  );
  const flown = pnr.getAllLegs().flatMap(({ segments }) => segments);
  const hasSeveralFlights = flown.filter((flight) => !flight.isTJXSegment()).length > 1;
  // The airline sends alerts also to a phone that shows none.
  const [hasPush] = usePushEnabled(!flights.isBusy && !bags.isChanging);
  const isMuted = hasPush === false;
  const ofTrip = hasSeveralFlights ? 'NATIVE_FLIGHT_DETAIL_NOTIFICATION_TRIP' : undefined;
  const tracker = bags.isTracked && (
    <BaggageTracker pnrCode={pnr.pnrCode} lastName={pnr.lastName} />
  );
  return (
    <>
      <Card padding={0} style={softShadow}>
        <View style={styles.news}>
          <NotificationSection
            desc={flights.isOn && isMuted ? 'NATIVE_NOTIFICATIONS_OFF' : ofTrip}
            iconName="BELL"
            mutedTitle="NATIVE_FLIGHT_DETAIL_NOTIFICATION_EMAIL"
            onValueChange={flights.change}
            switchDisabled={flights.isBusy || !isOnline}
            title="NATIVE_FLIGHT_DETAIL_NOTIFICATION_TITLE"
            value={flights.isOn && (flights.isMember || !isMuted)}
          />
          {flights.failedWish === !flights.isOn && (
            <LiveRegion role="alert" message={failure}>
              <Text tone="error">{failure}</Text>
            </LiveRegion>
          )}
        </View>
        {!bags.hasSwitch && tracker}
      </Card>
      {bags.hasSwitch && (
        <Card padding={0} style={softShadow}>
          <View style={styles.news}>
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

const styles = StyleSheet.create({ news: { paddingVertical: 12, paddingHorizontal: 20 } });
