import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import Touchable from '#/components/controls/touchable/Touchable';
import Card from '#/components/layout/card/Card';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { Skeleton } from '#/components/page/Skeleton';
import { Text } from '#/components/text';
import { ViewDetailsLabel } from '#/components/trip/ViewDetailsLabel';
import { HoldNotice } from '#/components/trip/hold/HoldNotice';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { LastUpdate } from '#/components/trip/LastUpdate';
import { LegBoardingInfo, LegRoute, LegTitle } from '#/components/trip/leg-card';
import { LegScheduleChangeNotice } from '#/components/trip/LegScheduleChangeNotice';
import { DisruptedFlightNotice } from '#/components/trip/DisruptedFlightNotice';
import { TripNotFoundNotice } from '#/components/trip/TripNotFoundNotice';
import { useLoadFullTrip } from '#/components/trip/member-trips/useLoadFullTrip';
import { NextStep } from '#/components/trip/next-step';
import { useReportMissingLegData } from '#/components/trip/useReportMissingLegData';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { isPurchaseVoid } from '#/models/purchases/purchaseStatus';
import { getIsSkyPriority } from '#/models/trips/legTravelers';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { usePurchaseStatus } from '#/store/purchases/purchaseStatus';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import type { TimedLeg } from '#/store/trips/legTimes';

const NEXT_SCREENS = [ScreenNames.MY_TRIPS_FLIGHT_DETAIL] as const;

const MISSING_DATA_ERRORS = [
  'Error getting segment in CardFlightInfo',
  'Error getting segment in CardFlightInfoSegmentStatus 1',
  'Error getting segment in CardFlightInfoSegmentStatus 2',
  'Try to get Error Info - CardFlightInfoSegmentStatus',
] as const;

interface Props {
  trip: TimedLeg;
  isRefreshing: boolean;
  onRefresh: () => unknown;
}

export const HomeTripCard = ({ trip, isRefreshing, onRefresh }: Props) => {
  const { pnr, leg, times } = trip;
  const { pnrCode } = pnr;
  const { legCode } = leg;
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const purchase = usePurchaseStatus(pnrCode);
  const isPaid = purchase.kind === 'paid';
  const { activeSegment, status } = times;
  useReportMissingLegData({ pnr, leg, activeSegment }, MISSING_DATA_ERRORS);
  const isLoading = useLoadFullTrip(pnr);
  const hasDetail = isPaid && status !== 'CANCELLED';

  usePreloadScreens(NEXT_SCREENS);
  const openDetail = () =>
    NavigationService.push(componentId, {
      screen: ScreenNames.MY_TRIPS_FLIGHT_DETAIL,
      passProps: { pnrCode, legCode, isCheckIn: leg.shouldCallApiCKI },
    });

  return (
    // The focus returns to the card if a check-in has replaced the button that began it.
    <Card
      role="group"
      aria-label={`${leg.departureAirportCode} → ${leg.arrivalAirportCode}`}
      style={styles.card}
    >
      <View style={[styles.row, styles.header]}>
        {getIsSkyPriority(pnr, legCode) && (
          <View style={styles.priority}>
            <Text size={10} tone="inverse">
              DER AZARAZAZ
            </Text>
          </View>
        )}
        <View style={styles.update}>
          <LastUpdate pnr={pnr} isRefreshing={isRefreshing} onRefresh={onRefresh} />
        </View>
      </View>
      <Touchable onPress={hasDetail ? openDetail : undefined} style={styles.column}>
        <LegTitle leg={leg} />
        <View style={styles.rule} />
        <LegRoute leg={leg} showsTerminals />
        <View style={styles.row}>
          <Text tone="secondary">
            {`${leg.firstFlight?.getOperatingFlightNumber() ?? ''} · ${pnrCode}`}
          </Text>
          {hasDetail && <ViewDetailsLabel />}
        </View>
      </Touchable>
      {!isPaid && <HoldNotice {...{ pnrCode, legCode }} destination={leg.arrivalAirportCode} />}
      {isPaid && isLoading && <Skeleton height={48} borderRadius={24} color="GREY_LIGHT_EXTRA" />}
      {isPaid && !isLoading && (
        <>
          {pnr.needsLastName() && <TripNotFoundNotice pnrCode={pnrCode} />}
          <LegScheduleChangeNotice leg={leg} />
          <DisruptedFlightNotice pnr={pnr} leg={leg} />
          <NextStep
            leg={leg}
            pnr={pnr}
            onOpenPasses={() => dispatch(TrackingActions.trackEventWLBoardingPassHome())}
            onStandByList={() => dispatch(TrackingActions.trackEventWLViewListHome())}
          />
        </>
      )}
      {!isPurchaseVoid(purchase) && (
        <LegBoardingInfo
          {...{ pnr, leg, times }}
          status={times.shouldShowHomeSegmentStatus ? status : undefined}
          style={styles.facts}
        />
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 16 },
  column: { gap: 12 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  header: { alignItems: 'baseline', columnGap: 4, marginVertical: -8 },
  update: { ...flexWithMinTextWidth, flexDirection: 'row', justifyContent: 'flex-end' },
  priority: {
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: colors.QV_RED,
  },
  facts: { paddingTop: 16, borderTopWidth: 1, borderColor: colors.GREY_LIGHT_EXTRA },
  rule: { height: 1, backgroundColor: colors.GREY_LIGHT_EXTRA },
});
