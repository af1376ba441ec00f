/*
 * Shows the travelers of a flight as a row of tabs, with the flight's details above it or, on low
 * and wide screens, beside it. The parent owns the selection: a press only reports an index
 * through `onSelect`, and the new `currentTravelerIndex` then marks the tab, updates the
 * announcement and scrolls the row. Tab positions are collected in a ref as the tabs are laid out,
 * so scrolling needs no extra render. A change of flight additionally moves the focus to the
 * selected tab.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { useStableCallback } from '#/components/page/useStableCallback';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { ScreenReaderAnnouncement, Text, useTranslations } from '#/components/text';
import VisualFlightSectionDescription from '#/components/trip/check-in-route-line/VisualFlightSectionDescription';
import { MessageFormat } from '#/config/MessageFormat';
import { type ColorKey, colors, metrics } from '#/config/theme';

import { focusOn } from '#/platform/focus';
import { waitForPaint } from '#/platform/idle';

import type { SeatPrice } from './seatRules';

interface SeatStripTraveler {
  /**
   * Used as the React key, so it has to be unique within the strip.
   */
  id: string;
  name: string;
  /**
   * Without a seat, the tab shows only name and amount, and the announcement says that there is no
   * seat yet.
   */
  seat?: string | null;
  /**
   * Ready-made text that takes precedence over `price`.
   */
  cost?: string;
  price?: SeatPrice | null;
  /**
   * Background of the selected tab, used only if the traveler has a seat.
   */
  color?: ColorKey;
}

interface Props {
  flight?: string;
  from?: string | null;
  to?: string | null;
  flightInfo?: {
    flightNumber: string;
    direction: string;
    /**
     * Shown before `count`, so position 2 of 4 reads "2/4".
     */
    position: number;
    count: number;
  };
  travelers: readonly SeatStripTraveler[];
  /**
   * Index into `travelers`, like the argument of `onSelect`. Outside the list, no tab is selected
   * and nothing is announced.
   */
  currentTravelerIndex: number;
  onSelect: (index: number) => void;
}

const GAP = 8;

export const SeatStrip = (props: Props) => {
  const { flight, from, to, flightInfo, travelers, currentTravelerIndex, onSelect } = props;
  const t = useTranslations();
  const scrollRef = useRef<ScrollView>(null);
  // Left edge of each tab within the row, by traveler index. Kept in a ref because it only feeds
  // `scrollTo` and mustn't cause a render.
  const tabPositions = useRef<number[]>([]);
  const scrollToTraveler = useStableCallback((index: number) => {
    // Subtracts the row's side padding, so that the tab comes to rest where the first one stands
    // at the start. With tabs 160 wide and a gap of 8, the second tab begins at padding + 168 and
    // the row scrolls to 168. A tab that isn't measured yet counts as 0.
    const x = Math.max((tabPositions.current[index] ?? 0) - metrics.padding, 0);
    // Wait for the next paint: `scrollTo` makes a browser calculate the whole layout at once, even
    // if there is nothing to scroll.
    void waitForPaint().then(() => scrollRef.current?.scrollTo({ x }));
  });
  // On the first render this can run before the tabs are measured; `onLayout` of the selected tab
  // then scrolls again.
  useEffect(() => scrollToTraveler(currentTravelerIndex), [scrollToTraveler, currentTravelerIndex]);

  // When the flight changes, move the keyboard focus to the selected traveler.
  const activeTabRef = useRef<View>(null);
  // Starts with the current flight, so that merely mounting the strip doesn't take the focus.
  const previousFlight = useRef(flight);
  useEffect(() => {
    if (flight === previousFlight.current) return;
    previousFlight.current = flight;
    // The ref is read after the paint, when it points to the tab that is selected for the new
    // flight.
    void waitForPaint().then(() => focusOn(activeTabRef.current));
  }, [flight]);

  const flightPosition =
    flightInfo && `${flightInfo.direction} ${flightInfo.position}/${flightInfo.count}`;
  const activeTraveler = travelers[currentTravelerIndex];
  // The hook has to come first: behind `metrics.isLow` it would be skipped whenever that is false,
  // and React needs the same hooks on every render.
  const isOneLine = useHasEnoughWidth() && metrics.isLow;
  // Changes with the traveler's seat as well as with the selection, so the message also follows a
  // newly assigned seat.
  const announcement =
    activeTraveler &&
    `${activeTraveler.name}: ${activeTraveler.seat ?? t('NATIVE_SEATMAP_NO_SEAT_YET')}`;
  return (
    <View style={[styles.strip, isOneLine && styles.oneLine]}>
      {/*
       * The selected traveler changes by itself after each seat. Screen readers announce who is
       * next.
       */}
      {announcement && <ScreenReaderAnnouncement message={announcement} />}
      {flightInfo && (
        <View style={[styles.flight, isOneLine && styles.beside]}>
          <View style={styles.text}>
            {!isOneLine && (
              <VisualFlightSectionDescription
                layout="medium"
                from={from ?? ''}
                to={to ?? ''}
                color={colors.QV_BRAND_BLUE}
                arrowColor="QV_BRAND_BLUE"
                arrowSize={5}
              />
            )}
            <Text level={2}>{flightInfo.flightNumber}</Text>
          </View>
          <Text variant="caption" tone="secondary">
            {`${flightInfo.direction} `}
            <Text variant="caption">{flightInfo.position}</Text>
            {`/${flightInfo.count}`}
          </Text>
        </View>
      )}
      <ScrollView ref={scrollRef} horizontal showsHorizontalScrollIndicator={false}>
        <View
          role="tablist"
          aria-label={[`${from} → ${to}`, flightPosition].filter(Boolean).join(', ')}
          style={styles.travelers}
        >
          {travelers.map(({ id, name, seat, cost, price, color }, index) => {
            const isActive = index === currentTravelerIndex;
            // A traveler without a seat gets the default even if `color` is set. The color is
            // applied only to the selected tab.
            const background = colors[(seat && color) || 'QV_LIGHT_BLUE'];
            return (
              <Touchable
                key={id}
                ref={isActive ? activeTabRef : undefined}
                role="tab"
                aria-selected={isActive}
                onPress={() => onSelect(index)}
                onLayout={({ nativeEvent }) => {
                  // Measured again when a tab moves, for example because a seat code made the one
                  // before it wider.
                  tabPositions.current[index] = nativeEvent.layout.x;
                  // Keeps the selected tab in place when its layout changes without a change of
                  // selection.
                  if (isActive) scrollToTraveler(index);
                }}
                style={[
                  styles.traveler,
                  isActive && { backgroundColor: background, borderColor: background },
                ]}
              >
                <Text tone={isActive ? 'inverse' : 'secondary'}>{name}</Text>
                <Text tone={isActive ? 'inverse' : 'secondary'}>
                  {seat && (
                    <Text variant="strong" tone={isActive ? 'inverse' : 'link'}>
                      {`${seat} `}
                    </Text>
                  )}
                  {cost ?? MessageFormat.formatCurrency(price?.total)}
                </Text>
              </Touchable>
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
};

/**
 * In `flight`, the negative top margin cancels the vertical padding of `strip`, so change the two
 * together. `oneLine` and `beside` stand later in their style arrays and undo this: the details
 * become a column without the margin and the lower border.
 */
const styles = StyleSheet.create({
  strip: {
    gap: 8,
    paddingVertical: 10,
    backgroundColor: colors.WHITE,
    boxShadow: '0 2px 12px rgba(12, 31, 63, 0.08)',
    zIndex: 1,
  },
  flight: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignContent: 'center',
    minHeight: metrics.scale(40),
    marginTop: -10,
    paddingHorizontal: metrics.padding,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  text: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10 },
  oneLine: { flexDirection: 'row', alignItems: 'center', gap: 0, paddingVertical: 6 },
  beside: {
    flexDirection: 'column',
    alignItems: 'flex-start',
    justifyContent: 'center',
    marginTop: 0,
    paddingRight: 0,
    borderBottomWidth: 0,
  },
  travelers: { flexDirection: 'row', gap: GAP, paddingHorizontal: metrics.padding },
  traveler: {
    minWidth: metrics.scale(160),
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.BLACK_10_ALPHA,
    borderRadius: 14,
  },
});
