import { memo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { useHasRoom } from '#/components/layout/useHasRoom';
import { Text } from '#/components/text';
import { DestinationHead } from '#/components/trip/destination-pictures/DestinationHead';
import { growWithType, metrics } from '#/config/theme';
import type { BookingRoute } from '#/store/bookingRoute';

interface Props {
  /** How far the page has scrolled. */
  y: Animated.Value;
  route: BookingRoute;
  subtitle?: string;
  /** The airport whose city is seen. */
  pictureOf: string;
  height: number;
  minHeight: number;
  /** Of the top bar over it. */
  barHeight: number;
}

/** From where to where a booking goes. Scrolled up, a line with both airports is left. */
export const RoutePicture = memo((props: Props) => {
  const { y, route, subtitle, pictureOf, height, minHeight, barHeight } = props;
  const { origin, destination, isRoundTrip } = route;
  const hasRoom = useHasRoom();
  const way = height - minHeight;
  const fade = (from: number, to: number, ends: [number, number]) =>
    y.interpolate({
      inputRange: [way * from, way * to],
      outputRange: ends,
      extrapolate: 'clamp',
    });
  const glyph = isRoundTrip ? 'TRANSIT_RETURN' : 'TRANSIT_ONE_WAY';
  const end = ({ code, city }: BookingRoute['origin'], isLast = false) => (
    <View style={[styles.end, isLast && styles.last]}>
      <Text
        variant={hasRoom ? 'display' : 'title'}
        tone="light"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        fsClass="bki-text-airportCode-bw"
      >
        {code}
      </Text>
      <Text
        variant="caption"
        tone="light"
        numberOfLines={2}
        maxFontSizeMultiplier={1.2}
        fsClass="bki-text-city-bw"
      >
        {city}
      </Text>
    </View>
  );

  return (
    <View pointerEvents="none" fsClass="bki-view-containerHeaderBookingWrapper" style={styles.fill}>
      <DestinationHead
        airportCode={pictureOf}
        height={height}
        barHeight={barHeight}
        wordsHeight={WORDS}
        fsClass="bki-animatedCachedImage-headerImageUrl-bw"
      />
      <Animated.View
        fsClass="bki-animatedView-headerNav-bw"
        style={[styles.fill, styles.night, { opacity: fade(0.5, 1, [0, 1]) }]}
      />
      <Animated.View
        fsClass="bki-animatedView-route-bw"
        style={[styles.route, { opacity: fade(0, 0.7, [1, 0]) }]}
      >
        <View fsClass="bki-view-ends-bw" style={styles.ends}>
          {end(origin)}
          <Icon name={glyph} color="WHITE" size={22} lineHeight={42} flip />
          {end(destination, true)}
        </View>
        {subtitle !== undefined && (
          <Text
            tone="light"
            center
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            fsClass="bki-text-headerSubtitle-bw"
          >
            {subtitle}
          </Text>
        )}
      </Animated.View>
      <Animated.View
        aria-hidden
        fsClass="bki-animatedView-routeLine-bw"
        style={[styles.line, { opacity: fade(0.7, 1, [0, 1]) }]}
      >
        <Text variant="strong" tone="light" maxFontSizeMultiplier={1.2}>
          {origin.code}
        </Text>
        <Icon name={glyph} color="WHITE" size={12} lineHeight={20} flip />
        <Text variant="strong" tone="light" maxFontSizeMultiplier={1.2}>
          {destination.code}
        </Text>
      </Animated.View>
    </View>
  );
});

const { padding, scale } = metrics;

/** From the route to the foot. */
const WORDS = growWithType(scale(98), 1.2);

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill },
  night: { backgroundColor: 'rgba(12, 31, 63, 0.9)' },
  route: {
    position: 'absolute',
    bottom: scale(14),
    left: padding,
    right: padding,
    gap: 8,
  },
  ends: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  end: { flex: 1 },
  last: { alignItems: 'flex-end' },
  line: {
    position: 'absolute',
    bottom: scale(10),
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
  },
});
