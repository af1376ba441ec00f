import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { useStableCallback } from '#/components/page/useStableCallback';
import { useHasRoom } from '#/components/layout/useHasRoom';
import { Said, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { type ColorKey, colors, metrics } from '#/config/theme';

import { focusOn } from '#/platform/focus';
import { whenDrawn } from '#/platform/idle';

import type { SeatPrice } from './seatRules';

interface SeatStripTraveler {
  id: string;
  name: string;
  /** Of this flight. */
  seat?: string | null;
  /** What stands under the name in place of the seat's price, such as points. */
  cost?: string;
  price?: SeatPrice | null;
  color: ColorKey;
}

interface Props {
  /** Its code. */
  flight?: string;
  /** From where to where it goes. */
  route: string;
  flightNumber?: string | null;
  /** "Outbound 1/2". */
  place?: string;
  travelers: readonly SeatStripTraveler[];
  /** Who is choosing. */
  active: number;
  onSelect: (index: number) => void;
}

const GAP = 8;

/** Which flight is on the map, and who sits where. Pressing a traveller lets them choose. */
export const SeatStrip = (props: Props) => {
  const { flight, route, flightNumber, place, travelers, active, onSelect } = props;
  const t = useTexts();
  const scroller = useRef<ScrollView>(null);
  const lefts = useRef<number[]>([]);
  const show = useStableCallback((index: number) => {
    const left = Math.max((lefts.current[index] ?? 0) - metrics.padding, 0);
    // A browser first lays out all that has changed, also where there is nothing to scroll.
    void whenDrawn().then(() => scroller.current?.scrollTo({ x: left }));
  });
  useEffect(() => show(active), [show, active]);

  // With another flight the choice begins anew, and the keyboard with it.
  const chooser = useRef<View>(null);
  const shownFlight = useRef(flight);
  useEffect(() => {
    if (flight === shownFlight.current) return;
    shownFlight.current = flight;
    void whenDrawn().then(() => focusOn(chooser.current));
  }, [flight]);

  const costOf = ({ seat, price, cost }: SeatStripTraveler) =>
    seat
      ? `${seat} · ${cost ?? MessageFormat.formatCurrency(price?.total)}`
      : t('NATIVE_SEATMAP_NO_SEAT_YET');

  const chooses = travelers[active];
  const isOneLine = useHasRoom() && metrics.isLow;
  const turn = chooses && `${chooses.name}: ${chooses.seat ?? t('NATIVE_SEATMAP_NO_SEAT_YET')}`;
  return (
    <View style={[styles.strip, isOneLine && styles.oneLine]}>
      {/* The turn moves on by itself, which a colour tells those alone who see it. */}
      {turn && <Said words={turn} />}
      {flightNumber && (
        <View style={[styles.flight, isOneLine && styles.beside]}>
          <Text variant="strong" level={2}>
            {flightNumber}
          </Text>
          {place && (
            <Text variant="caption" tone="quiet">
              {place}
            </Text>
          )}
        </View>
      )}
      <ScrollView ref={scroller} horizontal showsHorizontalScrollIndicator={false}>
        <View
          role="tablist"
          aria-label={[route, place].filter(Boolean).join(', ')}
          style={styles.travelers}
        >
          {travelers.map((traveler, index) => {
            const isActive = index === active;
            return (
              <Touchable
                key={traveler.id}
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
                  isActive && {
                    backgroundColor: colors[traveler.color],
                    borderColor: colors[traveler.color],
                  },
                ]}
              >
                <Text variant="strong" tone={isActive ? 'light' : 'ink'}>
                  {traveler.name}
                </Text>
                <Text variant="caption" tone={isActive ? 'light' : 'quiet'}>
                  {costOf(traveler)}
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
    alignItems: 'baseline',
    justifyContent: 'space-between',
    paddingHorizontal: metrics.padding,
  },
  // A low phone has few rows of seats in view.
  oneLine: { flexDirection: 'row', alignItems: 'center', gap: 0, paddingVertical: 6 },
  beside: { flexDirection: 'column', alignItems: 'flex-start', paddingRight: 0 },
  travelers: { flexDirection: 'row', gap: GAP, paddingHorizontal: metrics.padding },
  traveler: {
    minWidth: 128,
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.GREY_LIGHT,
    borderRadius: 14,
  },
});
