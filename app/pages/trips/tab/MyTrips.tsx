import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import {
  hasNeverLoadedMemberTrips,
  useSyncMemberTrips,
} from '#/components/trip/member-trips/useSyncMemberTrips';
import { useTrackSavedTrips } from '#/components/trip/member-trips/useTrackSavedTrips';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { Skeleton } from '#/components/page/Skeleton';
import { useHasElapsed } from '#/components/page/useHasElapsed';
import { useTranslations } from '#/components/text';
import { useTripPolling } from '#/components/trip/status-polling';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import type { RootState } from '#/store/asyncActions';
import { getPendingTripCode } from '#/store/orders/orderSelectors';
import { useActiveTrips, usePreviousTrips } from '#/store/trips/tripHooks';

import { PENDING_TRIP_DELAY_MS } from './PendingTripNotice';
import { NoTrips } from './NoTrips';
import { TripList } from './TripList';
import { TripsLoadError } from './TripsLoadError';
import { useFindLinkedTrip } from './useFindLinkedTrip';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS: NoProps;
  }
}

/** Stored trips also open offline, but only if the code of their screens is loaded. */
const NEXT_SCREENS = [
  ScreenNames.MY_TRIPS_FLIGHT_DETAIL,
  ScreenNames.MY_TRIPS_CHECK_IN_BOARDING_PASS,
  ScreenNames.PREVIOUS_TRIPS,
  ScreenNames.OVERLAY_ALERT,
  ScreenNames.ADD_PNR,
];

const TripsSkeleton = () => (
  <View style={styles.shape}>
    <Skeleton borderRadius={16} height={236} />
    <Skeleton borderRadius={16} height={236} />
  </View>
);

const PendingTrip = ({ code }: { code: string }) =>
  useHasElapsed(PENDING_TRIP_DELAY_MS) ? (
    <TripsLoadError pendingTripCode={code} />
  ) : (
    <TripsSkeleton />
  );

const Content = ({ componentId }: { componentId: string }) => {
  const t = useTranslations();
  const trips = useActiveTrips();
  const previousTrips = usePreviousTrips();
  const isLoading = useSelector(({ profile }: RootState) => profile.loadingMyTrips);
  const hasNeverLoaded = useSelector(hasNeverLoadedMemberTrips);
  const hasTried = useSyncMemberTrips();
  useTrackSavedTrips();
  useTripPolling();
  useFindLinkedTrip();
  usePreloadScreens(NEXT_SCREENS);
  const pendingTripCode = useSelector(getPendingTripCode);
  const isUnknown =
    trips.length === 0 && (isLoading || hasNeverLoaded || pendingTripCode !== undefined);
  const name = t('NATIVE_PAGETITLE_MY_TRIPS');
  const title = isUnknown ? name : `${name} (${trips.length})`;
  useEffect(() => NavigationService.setTitle(componentId, { title }), [componentId, title]);

  if (isUnknown && pendingTripCode) return <PendingTrip code={pendingTripCode} />;
  if (isUnknown) return isLoading || !hasTried ? <TripsSkeleton /> : <TripsLoadError />;
  if (trips.length === 0) return <NoTrips numPreviousTrips={previousTrips.length} />;
  return (
    <Page padded={false} scrollable={false}>
      <TripList
        pendingTripCode={pendingTripCode}
        numPreviousTrips={previousTrips.length}
        trips={trips}
      />
    </Page>
  );
};

export default class MyTrips extends PageComponent {
  static navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS' });

  pageName = 'myTrips';
  Content = Content;
}

const styles = StyleSheet.create({
  shape: { flex: 1, gap: 16, padding: 16, backgroundColor: colors.QV_LIGHT_BLUE },
});
