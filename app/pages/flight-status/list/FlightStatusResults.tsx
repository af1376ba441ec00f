/*
 * Lists flights with their live status and lets the user turn notifications on or off for each. A
 * row calls handleNotify, which first animates a saved flight out and removes it from the store,
 * then sends the change through followFlight. If that reports failure, a flag is raised and a
 * message appears at the bottom. The leaving key links the hook to the list: the row whose key
 * equals it plays the exit.
 */
import { type ReactElement, useState } from 'react';
import { FlatList, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { BottomMessage, BottomMessagePositions } from '#/components/bottom-message';
import { useStableCallback } from '#/components/form/useStableCallback';
import { motionTime } from '#/components/motion';
import { colors, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { FlightStatusGroup, SavedFlightStatus } from '#/reducers/flightStatus';
import {
  removeSavedFlightStatus,
  setUpdatingTripCentralFlightStatus,
} from '#/store/api/flightStatusActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import FlightStatusResultItem from './FlightStatusResultItem';
import { followFlight } from './followFlight';
import { LEAVE_TIME, LeavingRow } from './LeavingRow';
import { usePassingFlag } from './usePassingFlag';

/**
 * A flight counts as saved when the key tripCentralId is present, whatever its value.
 */
const isSaved = (flight: FlightStatusGroup): flight is SavedFlightStatus =>
  'tripCentralId' in flight;

/**
 * A saved flight's key joins both ids, for example "7 A1" for tripCentralId 7 and localId A1, so
 * the same localId under two saved ids gives two different keys. The list and the leaving check
 * must use this same function, or the wrong row, or none, would animate.
 */
const keyOf = (flight: FlightStatusGroup): string =>
  isSaved(flight) ? `${flight.tripCentralId} ${flight.localId}` : flight.localId;

/** Turns the notifications of a flight on and off, and tells for a while when that failed. */
const useFollowing = () => {
  const dispatch = useDispatch<AppDispatch>();
  // Key of the row that is on its way out; undefined while none is leaving.
  const [leaving, setLeaving] = useState<string>();
  const [hasFollowFailed, tellFollowFailed] = usePassingFlag(2000);
  const [hasUnfollowFailed, tellUnfollowFailed] = usePassingFlag(4000);

  // The order matters for a saved flight: mark the row as leaving, wait for the animation, remove
  // the flight, then clear the mark. Removing it earlier would cut the animation off, and clearing
  // the mark earlier would bring the row back for a moment. A flight that is not saved skips all
  // this and goes straight to the request.
  const handleNotify = useStableCallback(async (flight: FlightStatusGroup, value: boolean) => {
    if (isSaved(flight)) {
      dispatch(setUpdatingTripCentralFlightStatus(true));
      setLeaving(keyOf(flight));
      // Takes its length from the same LEAVE_TIME that LeavingRow exports, so that the wait and
      // the animation stay in step.
      await new Promise((resolve) => setTimeout(resolve, motionTime(LEAVE_TIME)));
      dispatch(removeSavedFlightStatus(flight));
      setLeaving(undefined);
    }
    // followFlight answers with a success flag; value decides which of the two messages a failure
    // shows.
    const isDone = await dispatch(followFlight(flight, value));
    if (!isDone) (value ? tellFollowFailed : tellUnfollowFailed)();
  });

  // When both flags are up, the failed subscription wins. With neither up the result is false,
  // which hides the message.
  const failure = hasFollowFailed
    ? 'NATIVE_FLIGHT_STATUS_SUBSCRIPTION_FAILED'
    : hasUnfollowFailed && 'NATIVE_FLIGHT_STATUS_UNSUBSCRIBE_FAILED';
  return { handleNotify, leaving, failure };
};

interface Props {
  flights: readonly FlightStatusGroup[];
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
  isSavedList = false,
  header,
  refreshControl,
  storefront,
  language,
}: Props) => {
  // The updating flag is shared by the whole list, while the failures are a list of
  // tripCentralIds, matched row by row.
  const { updatingTripCentralFlightStatus, tripCentralFlightStatusFailed } = useSelector(
    ({ flightStatus }: RootState) => flightStatus,
  );
  const isConnected = useSelector(({ network }: RootState) => network.isConnected);
  const airportsMapModel = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const { handleNotify, leaving, failure } = useFollowing();

  return (
    <View style={styles.page}>
      <FlatList
        ListHeaderComponent={header}
        contentContainerStyle={styles.content}
        data={flights}
        initialNumToRender={4}
        keyExtractor={keyOf}
        refreshControl={refreshControl}
        renderItem={({ item }) => (
          <LeavingRow isLeaving={keyOf(item) === leaving}>
            <FlightStatusResultItem
              airportsMapModel={airportsMapModel}
              flightStatusItem={item}
              handleNotify={handleNotify}
              isConnected={isConnected}
              isSavedList={isSavedList}
              isUpdating={updatingTripCentralFlightStatus}
              language={language}
              loadingFailed={
                isSaved(item) && tripCentralFlightStatusFailed.includes(item.tripCentralId)
              }
              storefront={storefront}
            />
          </LeavingRow>
        )}
      />
      <BottomMessage
        message={failure ? TranslateManager.get(failure) : ''}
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
  page: { flex: 1, backgroundColor: colors.GREY_BACKGROUND },
  content: { padding: metrics.padding },
});
