import { memo, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { Text } from '#/components/text';
import { DestinationHeader } from '#/components/trip/destination/DestinationHeader';
import { colors, metrics } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import type { BookingRoute } from '#/store/bookingRoute';

interface Props {
  /** How far the page has scrolled. */
  scrollY: Animated.Value;
  route: BookingRoute;
  title: string;
  subtitle?: string;
  /** The airport whose city is seen, or a picture of the step's own. */
  background: { airportCode: string } | { image: ImageKey };
  height: number;
  minHeight: number;
  /** Of the top bar over it. */
  barHeight: number;
  /** At its end, where something stands or lies over it. */
  footerHeight: number;
  footer?: ReactNode;
}

/** From where to where a booking goes. Scrolled up, a line with both airports is left. */
export const RouteHeader = memo((props: Props) => {
  const { scrollY, route, title, subtitle, background, height, minHeight, barHeight } = props;
  const { footer, footerHeight } = props;
  const { origin, destination, isRoundTrip } = route;
  const hasRoom = useHasEnoughWidth();
  const way = height - minHeight;
  const lineRoom = footer ? footerHeight : 0;
  const fade = (from: number, to: number, ends: [number, number]) =>
    scrollY.interpolate({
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
    <View
      pointerEvents="box-none"
      fsClass="bki-view-containerHeaderBookingWrapper"
      style={styles.fill}
    >
      <DestinationHeader
        {...background}
        {...{ height, barHeight }}
        textPosition="sides"
        fsClass="bki-animatedCachedImage-headerImageUrl-bw"
      />
      <Animated.View
        fsClass="bki-animatedView-headerNav-bw"
        pointerEvents="none"
        style={[styles.fill, styles.night, { opacity: fade(0.6, 1, [0, 1]) }]}
      />
      <Animated.View
        fsClass="bki-animatedView-route-bw"
        pointerEvents="none"
        style={[
          styles.words,
          { top: barHeight, bottom: footerHeight, opacity: fade(0, 0.6, [1, 0]) },
        ]}
      >
        {/* Gone before it comes to the bar. */}
        <Animated.View style={{ opacity: fade(0, 0.2, [1, 0]) }}>
          <Text
            variant="lead"
            level={1}
            tone="light"
            center
            maxFontSizeMultiplier={1.2}
            fsClass="bki-text-headerTitle-bw"
          >
            {title}
          </Text>
          {subtitle !== undefined && (
            <Text
              variant="title"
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
        <View fsClass="bki-view-ends-bw" style={styles.ends}>
          {end(origin)}
          <Icon name={glyph} color="WHITE" size={22} lineHeight={42} flip />
          {end(destination, true)}
        </View>
      </Animated.View>
      <Animated.View
        aria-hidden
        pointerEvents="none"
        fsClass="bki-animatedView-routeLine-bw"
        style={[
          styles.line,
          { bottom: COLLAPSED_LINE_BOTTOM + lineRoom, opacity: fade(0.6, 1, [0, 1]) },
        ]}
      >
        <Text variant="strong" tone="light" maxFontSizeMultiplier={1.2}>
          {origin.code}
        </Text>
        <Icon name={glyph} color="WHITE" size={12} lineHeight={20} flip />
        <Text variant="strong" tone="light" maxFontSizeMultiplier={1.2}>
          {destination.code}
        </Text>
      </Animated.View>
      {footer && (
        <View style={styles.foot}>
          <Animated.View
            style={[styles.ground, { transform: [{ scaleX: fade(0, 1, [MIN_FOOTER_SCALE, 1]) }] }]}
          />
          {footer}
        </View>
      )}
    </View>
  );
});

const { padding, scale, width } = metrics;

const COLLAPSED_LINE_BOTTOM = scale(10);
/** The foot's ground reaches to the sides only once the picture has shrunk. */
const MIN_FOOTER_SCALE = 1 - (2 * padding) / width;

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill },
  night: { backgroundColor: 'rgba(12, 31, 63, 0.9)' },
  words: {
    position: 'absolute',
    left: padding,
    right: padding,
    justifyContent: 'space-evenly',
  },
  ends: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  end: { flex: 1 },
  last: { alignItems: 'flex-end' },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
  },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingHorizontal: padding },
  ground: {
    ...StyleSheet.absoluteFill,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.WHITE,
  },
});
