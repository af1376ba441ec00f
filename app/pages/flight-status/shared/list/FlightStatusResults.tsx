import type { ReactElement } from 'react';
import { FlatList, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import { BottomMessage, BottomMessagePositions } from '#/components/overlays/BottomMessage';
import { useBottomPadding } from '#/components/page/useBottomPadding';
import { useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import type { FlightStatusGroup } from '#/reducers/flightStatus';
import type { RootState } from '#/store/asyncActions';
import { useIsOnline } from '#/store/storeHooks';

import FlightStatusResultItem from './FlightStatusResultItem';
import { RemovableRow } from './RemovableRow';
import { isSaved } from './setFlightSubscription';
import { type FlightSubscriptions, getFlightKey } from './useFlightSubscriptions';

interface Props {
  flights: readonly FlightStatusGroup[];
  subscriptions: FlightSubscriptions;
  isSavedList?: boolean;
  header: ReactElement;
  refreshControl?: ReactElement<RefreshControlProps>;
  storefront: string;
  language: string;
}

export const FlightStatusResults = ({
  flights,
  subscriptions: { handleNotify, removedFlightKey, failure },
  isSavedList = false,
  header,
  refreshControl,
  storefront,
  language,
}: Props) => {
  const t = useTranslations();
  const { updatingTripCentralFlightStatus, tripCentralFlightStatusFailed, errorListFlights } =
    useSelector(
      ({ flightStatus: slice }: RootState) => ({
        updatingTripCentralFlightStatus: slice.updatingTripCentralFlightStatus,
        tripCentralFlightStatusFailed: slice.tripCentralFlightStatusFailed,
        errorListFlights: slice.errorListFlights,
      }),
      shallowEqual,
    );
  const isOnline = useIsOnline();
  const airportsMapModel = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const bottomPadding = useBottomPadding(metrics.padding);

  return (
    <View style={styles.page}>
      <FlatList
        ListHeaderComponent={header}
        contentContainerStyle={[styles.content, bottomPadding]}
        data={flights}
        initialNumToRender={4}
        keyExtractor={getFlightKey}
        refreshControl={refreshControl}
        renderItem={({ item, index }) => (
          <RemovableRow
            isRemoving={getFlightKey(item) === removedFlightKey}
            isAfterRemoved={index > 0 && getFlightKey(flights[index - 1]!) === removedFlightKey}
          >
            <FlightStatusResultItem
              airportsMapModel={airportsMapModel}
              flightStatusItem={item}
              handleNotify={handleNotify}
              isConnected={isOnline}
              isSavedList={isSavedList}
              isUpdating={updatingTripCentralFlightStatus}
              language={language}
              loadingFailed={
                isSaved(item) &&
                // If their list could not be loaded, the status of none of them was requested.
                (Boolean(errorListFlights) ||
                  tripCentralFlightStatusFailed.includes(item.tripCentralId))
              }
              storefront={storefront}
            />
          </RemovableRow>
        )}
      />
      <BottomMessage
        message={failure ? t(failure) : ''}
        position={
          isSavedList
            ? BottomMessagePositions.ABSOLUTE_BOTTOM_WITH_NAV_BAR
            : BottomMessagePositions.ABSOLUTE_BOTTOM
        }
        show={Boolean(failure)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { padding: metrics.padding },
});
