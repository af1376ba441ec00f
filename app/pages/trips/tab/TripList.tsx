import { useRef } from 'react';
import { FlatList, StyleSheet, View, type ViewToken } from 'react-native';

import { useStableCallback } from '#/components/page/useStableCallback';
import { useTranslations } from '#/components/text';
import { useDestinationInfo } from '#/components/trip/destination/useDestinationInfo';
import { TripErrorBoundary } from '#/components/trip/TripErrorBoundary';
import { useTripRefresh } from '#/components/trip/useTripRefresh';
import { PullToRefresh } from '#/components/page/PullToRefresh';
import { colors } from '#/config/theme';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { ListCell } from '#/platform/list-cell';

import { PendingTripNotice } from './PendingTripNotice';
import { TripListFloatingBars, type TripListFloatingBarsHandle } from './TripListFloatingBars';
import { TripCard } from './TripCard';
import { TripsFooter } from './TripsFooter';
import { useAddTrip } from './useAddTrip';
import { useOpenTrips } from './useOpenTrips';
import { useScrollToRow } from './useScrollToRow';

interface Props {
  trips: readonly PNRUIModel[];
  numPreviousTrips: number;
  pendingTripCode?: string;
}

const EDGE = 16;
const SCROLL_TOP_INSET = 52;

/** A trip counts as visible once it fills this percentage of the list, or is fully visible. */
const VIEWABILITY_CONFIG = { viewAreaCoveragePercentThreshold: 20 };

export const TripList = ({ trips, numPreviousTrips, pendingTripCode }: Props) => {
  const t = useTranslations();
  const list = useRef<FlatList<PNRUIModel>>(null);
  const floatingBars = useRef<TripListFloatingBarsHandle>(null);
  useDestinationInfo(
    trips.flatMap((pnr) => pnr.getAllLegs().map(({ arrivalAirportCode }) => arrivalAirportCode)),
  );
  const codes = trips.map(({ pnrCode }) => pnrCode);
  const scroll = useScrollToRow(list);
  const { openCodes, toggle } = useOpenTrips({
    codes,
    // Waits until the card has grown or shrunk.
    onToggle: (index) =>
      requestAnimationFrame(() => scroll.scrollTo({ index, viewOffset: SCROLL_TOP_INSET })),
    onLeaveTab: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
  });

  const { add, addedCode, onFocused } = useAddTrip({
    codes,
    onAdded: (index) => scroll.scrollTo({ index, viewPosition: 0.5 }),
  });

  const [isRefreshing, refresh] = useTripRefresh();
  const updateVisibleTrip = useStableCallback(
    ({ viewableItems }: { viewableItems: ViewToken[] }) => {
      if (viewableItems[0]) floatingBars.current?.setVisibleTrip(viewableItems[0].item.pnrCode);
    },
  );
  return (
    <>
      <FlatList
        ref={list}
        CellRendererComponent={ListCell}
        onContentSizeChange={(_width, height) => {
          floatingBars.current?.setHeights({ content: height });
          scroll.continueScrolling();
        }}
        onLayout={({ nativeEvent }) =>
          floatingBars.current?.setHeights({ list: nativeEvent.layout.height })
        }
        onScroll={({ nativeEvent }) =>
          floatingBars.current?.setScrollOffset(nativeEvent.contentOffset.y)
        }
        onViewableItemsChanged={updateVisibleTrip}
        scrollEventThrottle={16}
        viewabilityConfig={VIEWABILITY_CONFIG}
        contentContainerStyle={styles.content}
        data={trips}
        initialNumToRender={4}
        keyExtractor={({ pnrCode }) => pnrCode}
        ListHeaderComponent={
          <View style={styles.header}>
            {pendingTripCode && <PendingTripNotice code={pendingTripCode} />}
          </View>
        }
        ListFooterComponent={
          <TripsFooter
            isRefreshing={isRefreshing}
            numPreviousTrips={numPreviousTrips}
            onAdd={add}
            onRefresh={refresh}
          />
        }
        ListFooterComponentStyle={styles.footer}
        onScrollToIndexFailed={scroll.scrollNear}
        refreshControl={
          <PullToRefresh
            onRefresh={refresh}
            refreshing={isRefreshing}
            title={t('NATIVE_MY_TRIPS_LOADING_TEXT')}
          />
        }
        renderItem={({ item }) => (
          <TripErrorBoundary pnr={item}>
            <View style={styles.trip}>
              <TripCard
                isOpen={openCodes.includes(item.pnrCode)}
                onFocused={item.pnrCode === addedCode ? onFocused : undefined}
                onPress={toggle}
                pnr={item}
              />
            </View>
          </TripErrorBoundary>
        )}
        style={styles.list}
      />
      <TripListFloatingBars
        ref={floatingBars}
        onAdd={trips.length > 1 && openCodes.length === 0 ? add : undefined}
      />
    </>
  );
};

const styles = StyleSheet.create({
  list: { backgroundColor: colors.QV_LIGHT_BLUE },
  content: { flexGrow: 1, gap: 16 },
  header: {
    marginHorizontal: 20,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.WHITE_30_ALPHA,
  },
  trip: { marginHorizontal: EDGE },
  footer: { flexGrow: 1 },
});
