import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Card } from '#/components/layout/card';
import { useNextScreens } from '#/components/page/useNextScreens';
import { Skeleton } from '#/components/page/Skeleton';
import { Text } from '#/components/text';
import { BridgePassOfLeg } from '#/components/trip/bridge-pass';
import { FlightStatusBadge } from '#/components/trip/FlightStatusBadge';
import { HeldTrip } from '#/components/trip/held-trip';
import { LegFacts, LegRoute } from '#/components/trip/leg-card';
import { useWholeTrip } from '#/components/trip/member-trips/useWholeTrip';
import { NextStep } from '#/components/trip/next-step';
import { useGapReport } from '#/components/trip/useGapReport';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { getActiveFlight } from '#/models/trips/flightTimes';
import { getShownStatus } from '#/models/trips/legProgress';
import { getIsSkyPriority } from '#/models/trips/travelersOfLeg';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import type { TimedLeg } from '#/store/trips/legTimes';
import { getTripStatus } from '#/store/trips/tripStatus';

const NEXT_SCREENS = [ScreenNames.MY_TRIPS_FLIGHT_DETAIL] as const;

/** What is next, when and where, and the one thing to do about it. */
export const TripCard = ({ trip }: { trip: TimedLeg }) => {
  const { pnr, leg, times } = trip;
  const { pnrCode } = pnr;
  const { legCode } = leg;
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const isPaid = useSelector((state: RootState) => getTripStatus(state, pnrCode).isPaid);
  const flight = getActiveFlight(leg, times);
  const status = getShownStatus(leg, times.activeSegment);
  const { activeSegment } = times;
  useGapReport('Error getting segment in CardFlightInfo', { pnr, leg, activeSegment });
  const isReading = useWholeTrip(pnr);
  const hasDetail = isPaid && status !== 'CANCELLED';

  useNextScreens(NEXT_SCREENS);
  const openDetail = () =>
    NavigationService.push(componentId, {
      screen: ScreenNames.MY_TRIPS_FLIGHT_DETAIL,
      passProps: { pnrCode, legCode, isCheckIn: leg.shouldCallApiCKI },
    });

  return (
    <Card style={styles.card}>
      <Touchable onPress={hasDetail ? openDetail : undefined} style={styles.column}>
        <View style={styles.head}>
          <FlightStatusBadge status={status} />
          <Text variant="caption" tone="quiet" style={styles.codes}>
            {`${flight?.getOperatingFlightNumber() ?? ''} · ${pnrCode}`}
          </Text>
          {hasDetail && <Icon name="CHEVRON_RIGHT" size={12} lineHeight={17} color="GREY" />}
        </View>
        {getIsSkyPriority(pnr, legCode) && (
          <View style={styles.priority}>
            <Text variant="caption" tone="light">
              DER AZARAZAZ
            </Text>
          </View>
        )}
        <LegRoute leg={leg} showsTerminal />
      </Touchable>
      <View style={styles.rule} />
      <LegFacts {...{ pnr, leg, times }} />
      {!isPaid && <HeldTrip pnrCode={pnrCode} legCode={legCode} />}
      {isPaid && isReading && <Skeleton height={48} borderRadius={24} color="GREY_LIGHT_EXTRA" />}
      {isPaid && !isReading && (
        <NextStep
          leg={leg}
          pnr={pnr}
          onPasses={() => dispatch(TrackingActions.trackEventWLBoardingPassHome())}
          onStandByList={() => dispatch(TrackingActions.trackEventWLViewListHome())}
        />
      )}
      {isPaid && <BridgePassOfLeg pnr={pnr} leg={leg} bannerType="CONFIRMATION" />}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 16 },
  column: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  priority: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: colors.QV_RED,
  },
  codes: { flex: 1, textAlign: 'right' },
  rule: { height: 1, backgroundColor: colors.GREY_LIGHT_EXTRA },
});
