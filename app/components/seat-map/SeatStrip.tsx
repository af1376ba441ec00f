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
  id: string;
  name: string;
  /** Of this flight. */
  seat?: string | null;
  /** What stands under the name in place of the seat's price, such as points. */
  cost?: string;
  price?: SeatPrice | null;
  /** Of who is choosing, and has a seat. */
  color?: ColorKey;
}

interface Props {
  /** Its code. */
  flight?: string;
  from?: string | null;
  to?: string | null;
  /** Where nothing above the strip names the flight. */
  flightInfo?: {
    flightNumber: string;
    /** "Outbound". */
    direction: string;
    /** Of so many flights, from 1. */
    position: number;
    count: number;
  };
  travelers: readonly SeatStripTraveler[];
  /** Who is choosing. */
  active: number;
  onSelect: (index: number) => void;
}

const GAP = 8;

/** Which flight is on the map, and who sits where. Pressing a traveller lets them choose. */
export const SeatStrip = (props: Props) => {
  const { flight, from, to, flightInfo, travelers, active, onSelect } = props;
  const t = useTranslations();
  const scroller = useRef<ScrollView>(null);
  const lefts = useRef<number[]>([]);
  const show = useStableCallback((index: number) => {
    const left = Math.max((lefts.current[index] ?? 0) - metrics.padding, 0);
    // A browser first lays out all that has changed, also where there is nothing to scroll.
    void waitForPaint().then(() => scroller.current?.scrollTo({ x: left }));
  });
  useEffect(() => show(active), [show, active]);

  // With another flight the choice begins anew, and the keyboard with it.
  const chooser = useRef<View>(null);
  const shownFlight = useRef(flight);
  useEffect(() => {
    if (flight === shownFlight.current) return;
    shownFlight.current = flight;
    void waitForPaint().then(() => focusOn(chooser.current));
  }, [flight]);

  const place = flightInfo && `${flightInfo.direction} ${flightInfo.position}/${flightInfo.count}`;
  const chooses = travelers[active];
  const isOneLine = useHasEnoughWidth() && metrics.isLow;
  const turn = chooses && `${chooses.name}: ${chooses.seat ?? t('NATIVE_SEATMAP_NO_SEAT_YET')}`;
  return (
    <View style={[styles.strip, isOneLine && styles.oneLine]}>
      {/* The turn moves on by itself, which a colour tells those alone who see it. */}
      {turn && <ScreenReaderAnnouncement message={turn} />}
      {flightInfo && (
        <View style={[styles.flight, isOneLine && styles.beside]}>
          <View style={styles.words}>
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
          <Text variant="caption" tone="quiet">
            {`${flightInfo.direction} `}
            <Text variant="caption">{flightInfo.position}</Text>
            {`/${flightInfo.count}`}
          </Text>
        </View>
      )}
      <ScrollView ref={scroller} horizontal showsHorizontalScrollIndicator={false}>
        <View
          role="tablist"
          aria-label={[`${from} → ${to}`, place].filter(Boolean).join(', ')}
          style={styles.travelers}
        >
          {travelers.map(({ id, name, seat, cost, price, color }, index) => {
            const isActive = index === active;
            const ground = colors[(seat && color) || 'QV_LIGHT_BLUE'];
            return (
              <Touchable
                key={id}
                ref={isActive ? chooser : undefined}
                role="tab"
                aria-selected={isActive}
                onPress={() => onSelect(index)}
                onLayout={({ nativeEvent }) => {
                  lefts.current[index] = nativeEvent.layout.x;
                  if (isActive) show(index);
                }}
                style={[
                  styles.traveler,
                  isActive && { backgroundColor: ground, borderColor: ground },
                ]}
              >
                <Text tone={isActive ? 'light' : 'quiet'}>{name}</Text>
                <Text tone={isActive ? 'light' : 'quiet'}>
                  {seat && (
                    <Text variant="strong" tone={isActive ? 'light' : 'link'}>
                      {`${seat} `}
                    </Text>
                  )}
                  {seat ? (cost ?? MessageFormat.formatCurrency(price?.total)) : '$0'}
                </Text>
              </Touchable>
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
};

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
    // Large letters take a line each.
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
  words: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10 },
  // A low phone has few rows of seats in view.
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
