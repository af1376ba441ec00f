import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { checkIsUnread, useMemberTrips } from '#/components/trip/member-trips/useMemberTrips';
import { useSavedTripsReport } from '#/components/trip/member-trips/useSavedTripsReport';
import { useNextScreens } from '#/components/page/useNextScreens';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { Skeleton } from '#/components/page/Skeleton';
import { useIsLong } from '#/components/page/useIsLong';
import { useTexts } from '#/components/text';
import { useFreshTrips } from '#/components/trip/fresh-status';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import type { RootState } from '#/store/asyncActions';
import { getAwaitedTrip } from '#/store/orders/orderSelectors';
import { useActiveTrips, usePreviousTrips } from '#/store/trips/tripHooks';

import { PATIENCE } from './AwaitedTripNotice';
import { NoTrips } from './NoTrips';
import { TripList } from './TripList';
import { UnreadTrips } from './UnreadTrips';
import { useMissingTrip } from './useMissingTrip';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS: NoProps;
  }
}

/** What is stored of a trip opens without a network too, if its screen is there. */
const NEXT_SCREENS = [
  ScreenNames.MY_TRIPS_FLIGHT_DETAIL,
  ScreenNames.MY_TRIPS_CHECK_IN_BOARDING_PASS,
  ScreenNames.PREVIOUS_TRIPS,
  ScreenNames.OVERLAY_ALERT,
  ScreenNames.ADD_PNR,
];

/** The shape of the trips that the member's list will bring. */
const ComingTrips = () => (
  <View style={styles.shape}>
    <Skeleton borderRadius={16} height={236} />
    <Skeleton borderRadius={16} height={236} />
  </View>
);

const AwaitedTrip = ({ code }: { code: string }) =>
  useIsLong(PATIENCE) ? <UnreadTrips awaited={code} /> : <ComingTrips />;

const Content = ({ componentId }: { componentId: string }) => {
  const t = useTexts();
  const trips = useActiveTrips();
  const previousTrips = usePreviousTrips();
  const isWaiting = useSelector(({ profile }: RootState) => profile.loadingMyTrips);
  const isUnread = useSelector(checkIsUnread);
  const hasTried = useMemberTrips();
  useSavedTripsReport();
  useFreshTrips();
  useMissingTrip();
  useNextScreens(NEXT_SCREENS);
  const awaitedTrip = useSelector(getAwaitedTrip);
  const isUnknown = trips.length === 0 && (isWaiting || isUnread || awaitedTrip !== undefined);
  const name = t('NATIVE_PAGETITLE_MY_TRIPS');
  const title = isUnknown ? name : `${name} (${trips.length})`;
  useEffect(() => NavigationService.setTitle(componentId, { title }), [componentId, title]);

  if (isUnknown && awaitedTrip) return <AwaitedTrip code={awaitedTrip} />;
  if (isUnknown) return isWaiting || !hasTried ? <ComingTrips /> : <UnreadTrips />;
  if (trips.length === 0) return <NoTrips numPreviousTrips={previousTrips.length} />;
  return (
    <Page padded={false} scrolls={false}>
      <TripList awaitedTrip={awaitedTrip} numPreviousTrips={previousTrips.length} trips={trips} />
    </Page>
  );
};

/** The screen MY_TRIPS, a tab: the trips ahead, and all that can be done for them. */
export default class MyTrips extends PageComponent {
  static navigatorOptions = screenBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS' });

  pageName = 'myTrips';
  Content = Content;
}

const styles = StyleSheet.create({
  shape: { flex: 1, gap: 16, padding: 16, backgroundColor: colors.QV_LIGHT_BLUE },
});
