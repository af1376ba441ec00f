import { useRef } from 'react';
import { FlatList, StyleSheet, View, type ViewToken } from 'react-native';

import { useStableCallback } from '#/components/page/useStableCallback';
import { useTexts } from '#/components/text';
import { useDestinationPictures } from '#/components/trip/destination-pictures';
import { LeftOutOnFailure } from '#/components/trip/LeftOutOnFailure';
import { PullToRefresh } from '#/components/page/PullToRefresh';
import { colors } from '#/config/theme';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { ListCell } from '#/platform/list-cell';

import { AwaitedTripNotice } from './AwaitedTripNotice';
import { ListEdges, type ListEdgesHandle } from './ListEdges';
import { TripCard } from './TripCard';
import { TripsFooter } from './TripsFooter';
import { useAddedTrip } from './useAddedTrip';
import { useOpenTrips } from './useOpenTrips';
import { useScrollToRow } from './useScrollToRow';
import { useTripRefresh } from './useTripRefresh';

interface Props {
  trips: readonly PNRUIModel[];
  numPreviousTrips: number;
  /** The code of one that was just booked, and has yet to come to this device. */
  awaitedTrip?: string;
}

const EDGE = 16;
/** The bar that names the trip in view stands there. */
const ROOM_ABOVE = 52;

/** A trip counts once it fills this much of the list, or is seen whole. */
const IN_VIEW = { viewAreaCoveragePercentThreshold: 20 };

/** The trips ahead, each a card that opens. */
export const TripList = ({ trips, numPreviousTrips, awaitedTrip }: Props) => {
  const t = useTexts();
  const list = useRef<FlatList<PNRUIModel>>(null);
  const edges = useRef<ListEdgesHandle>(null);
  useDestinationPictures(
    trips.flatMap((pnr) => pnr.getAllLegs().map(({ arrivalAirportCode }) => arrivalAirportCode)),
  );
  const codes = trips.map(({ pnrCode }) => pnrCode);
  const scroll = useScrollToRow(list);
  const { openCodes, toggle } = useOpenTrips({
    codes,
    // The card has to grow or shrink first.
    onMove: (index) => requestAnimationFrame(() => scroll.to({ index, viewOffset: ROOM_ABOVE })),
    onLeave: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
  });

  const { add, addedCode, onArrive } = useAddedTrip({
    codes,
    onAdded: (index) => scroll.to({ index, viewPosition: 0.5 }),
  });

  const [isRefreshing, refresh] = useTripRefresh();
  const markFirst = useStableCallback(({ viewableItems }: { viewableItems: ViewToken[] }) => {
    if (viewableItems[0]) edges.current?.show(viewableItems[0].item.pnrCode);
  });
  return (
    <>
      <FlatList
        ref={list}
        CellRendererComponent={ListCell}
        onContentSizeChange={(_width, height) => {
          edges.current?.measure({ content: height });
          scroll.goOn();
        }}
        onLayout={({ nativeEvent }) => edges.current?.measure({ list: nativeEvent.layout.height })}
        onScroll={({ nativeEvent }) => edges.current?.follow(nativeEvent.contentOffset.y)}
        onViewableItemsChanged={markFirst}
        scrollEventThrottle={16}
        viewabilityConfig={IN_VIEW}
        contentContainerStyle={styles.content}
        data={trips}
        initialNumToRender={4}
        keyExtractor={({ pnrCode }) => pnrCode}
        ListHeaderComponent={
          <View style={styles.head}>{awaitedTrip && <AwaitedTripNotice code={awaitedTrip} />}</View>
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
        onScrollToIndexFailed={scroll.comeNear}
        refreshControl={
          <PullToRefresh
            onRefresh={refresh}
            refreshing={isRefreshing}
            title={t('NATIVE_MY_TRIPS_LOADING_TEXT')}
          />
        }
        renderItem={({ item }) => (
          <LeftOutOnFailure pnr={item}>
            <View style={styles.trip}>
              <TripCard
                isOpen={openCodes.includes(item.pnrCode)}
                onArrive={item.pnrCode === addedCode ? onArrive : undefined}
                onPress={toggle}
                pnr={item}
              />
            </View>
          </LeftOutOnFailure>
        )}
        style={styles.list}
      />
      <ListEdges ref={edges} onAdd={trips.length > 1 && openCodes.length === 0 ? add : undefined} />
    </>
  );
};

const styles = StyleSheet.create({
  list: { backgroundColor: colors.QV_LIGHT_BLUE },
  content: { flexGrow: 1, gap: 16 },
  head: {
    marginHorizontal: 20,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.WHITE_30_ALPHA,
  },
  trip: { marginHorizontal: EDGE },
  footer: { flexGrow: 1 },
});
