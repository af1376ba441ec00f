import { Platform, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { PageFooter } from '#/components/page/PageFooter';
import { PullToRefresh } from '#/components/page/PullToRefresh';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { SavedFlightStatus } from '#/reducers/flightStatus';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { updateTripCentralAndFlightStatus } from '#/store/trips/updateTripCentralAndFlightStatus';

import { FlightStatusResults } from '../shared/list/FlightStatusResults';
import type { FlightSubscriptions } from '../shared/list/useFlightSubscriptions';

const NEXT_SCREENS = [ScreenNames.FLIGHT_STATUS_FILTER];

interface Props {
  flights: readonly SavedFlightStatus[];
  subscriptions: FlightSubscriptions;
  storefront: string;
  language: string;
}

const handleFindNewFlights = () =>
  NavigationService.showModal({ screen: ScreenNames.FLIGHT_STATUS_FILTER });

export const SavedFlights = (props: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  usePreloadScreens(NEXT_SCREENS);
  const isRefreshing = useSelector(
    ({ flightStatus }: RootState) => flightStatus.refreshingTripCentralFlightStatus,
  );
  const refresh = () => void dispatch(updateTripCentralAndFlightStatus(true));

  return (
    <>
      <FlightStatusResults
        {...props}
        header={
          <View style={styles.header}>
            <Text level={2} variant="heading">
              {t('NATIVE_FLIGHT_STATUS_SAVED_FLIGHTS')}
            </Text>
            {/* Browsers have no pull-to-refresh. */}
            {Platform.OS === 'web' && (
              <Link onPress={refresh}>{t('NATIVE_FLIGHT_STATUS_REFRESH')}</Link>
            )}
          </View>
        }
        isSavedList
        refreshControl={<PullToRefresh onRefresh={refresh} refreshing={isRefreshing} />}
      />
      <PageFooter>
        <ButtonGeneral onPress={handleFindNewFlights} size="big">
          {t('NATIVE_FLIGHT_STATUS_FIND_NEW_FLIGHT')}
        </ButtonGeneral>
      </PageFooter>
    </>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginBottom: 4,
  },
});
