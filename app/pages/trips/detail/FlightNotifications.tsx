import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useHasPush } from '#/components/account/useHasPush';
import { useWork } from '#/components/controls/touchable/useWork';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { NotificationSection } from '#/components/page/NotificationSection';
import { Announced, Text, useTexts } from '#/components/text';
import { BaggageTracker } from '#/components/trip/baggage-tracker';
import { allowPush } from '#/config/allowPush';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { useIsOnline } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { followTrip } from '#/store/trips/tripActions';
import { getPNRHasNotification } from '#/store/trips/tripStatus';

import { useBagNotifications } from './useBagNotifications';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

interface BagProps {
  /** Hears whether news of bags are on, when that has changed. */
  onBagNews: (isOn: boolean) => void;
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

  const [isChanging, change] = useWork(async (isWanted: boolean) => {
    setWish(isWanted);
    setFailedWish(undefined);
    // Members also get e-mails.
    if (isWanted && !(await allowPush()) && !isMember) {
      setWish(undefined);
      return;
    }
    const answer = await dispatch(followTrip({ pnrCode, alsoByEmail: true, isOver: !isWanted }));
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
export const FlightNotifications = ({ pnr, leg, onBagNews }: Props & BagProps) => {
  const t = useTexts();
  const isOnline = useIsOnline();
  const flights = useFlightNotifications({ pnr, leg });
  const bags = useBagNotifications({ pnr, leg, onNews: onBagNews });
  const failure = t(
    flights.failedWish
      ? 'NATIVE_FLIGHT_STATUS_SUBSCRIPTION_FAILED'
      : 'NATIVE_FLIGHT_STATUS_UNSUBSCRIBE_FAILED',
  );
  const flown = pnr.getAllLegs().flatMap(({ segments }) => segments);
  const hasSeveralFlights = flown.filter((flight) => !flight.isTJXSegment()).length > 1;
  // The airline sends alerts also to a phone that shows none.
  const [hasPush] = useHasPush(!flights.isBusy && !bags.isChanging);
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
            <Announced role="alert" words={failure}>
              <Text tone="urgent">{failure}</Text>
            </Announced>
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
