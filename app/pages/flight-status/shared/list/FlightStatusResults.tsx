import type { ReactElement } from 'react';
import { FlatList, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import { BottomMessage, BottomMessagePositions } from '#/components/overlays/BottomMessage';
import { useEndRoom } from '#/components/page/useEndRoom';
import { useTexts } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import type { FlightStatusGroup } from '#/reducers/flightStatus';
import type { RootState } from '#/store/asyncActions';

import FlightStatusResultItem from './FlightStatusResultItem';
import { LeavingRow } from './LeavingRow';
import { isSaved } from './followFlight';
import { type Following, keyOf } from './useFollowing';

interface Props {
  flights: readonly FlightStatusGroup[];
  following: Following;
  /** These are the followed flights. */
  isSavedList?: boolean;
  header: ReactElement;
  refreshControl?: ReactElement<RefreshControlProps>;
  storefront: string;
  language: string;
}

/** Flights with their live status; each can be followed. */
export const FlightStatusResults = ({
  flights,
  following: { handleNotify, leaving, failure },
  isSavedList = false,
  header,
  refreshControl,
  storefront,
  language,
}: Props) => {
  const t = useTexts();
  const { updatingTripCentralFlightStatus, tripCentralFlightStatusFailed, errorListFlights } =
    useSelector(
      ({ flightStatus: slice }: RootState) => ({
        updatingTripCentralFlightStatus: slice.updatingTripCentralFlightStatus,
        tripCentralFlightStatusFailed: slice.tripCentralFlightStatusFailed,
        errorListFlights: slice.errorListFlights,
      }),
      shallowEqual,
    );
  const isConnected = useSelector(({ network }: RootState) => network.isConnected);
  const airportsMapModel = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const endRoom = useEndRoom(metrics.padding);

  return (
    <View style={styles.page}>
      <FlatList
        ListHeaderComponent={header}
        contentContainerStyle={[styles.content, endRoom]}
        data={flights}
        initialNumToRender={4}
        keyExtractor={keyOf}
        refreshControl={refreshControl}
        renderItem={({ item, index }) => (
          <LeavingRow
            isLeaving={keyOf(item) === leaving}
            isNext={index > 0 && keyOf(flights[index - 1]!) === leaving}
          >
            <FlightStatusResultItem
              airportsMapModel={airportsMapModel}
              flightStatusItem={item}
              handleNotify={handleNotify}
              isConnected={isConnected}
              isSavedList={isSavedList}
              isUpdating={updatingTripCentralFlightStatus}
              language={language}
              loadingFailed={
                isSaved(item) &&
                // Without their list none of them has been asked for.
                (Boolean(errorListFlights) ||
                  tripCentralFlightStatusFailed.includes(item.tripCentralId))
              }
              storefront={storefront}
            />
          </LeavingRow>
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
