import { memo, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { Text } from '#/components/text';
import { DestinationHeader } from '#/components/trip/destination/DestinationHeader';
import { colors, metrics } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import type { BookingRoute } from '#/store/booking/bookingRoute';

interface Props {
  scrollY: Animated.Value;
  route: BookingRoute;
  title: string;
  subtitle?: string;
  background: { airportCode: string } | { image: ImageKey };
  height: number;
  minHeight: number;
  barHeight: number;
  /** Height at the lower edge that the footer or the content of the page covers. */
  footerHeight: number;
  footer?: ReactNode;
}

export const RouteHeader = memo((props: Props) => {
  const { scrollY, route, title, subtitle, background, height, minHeight, barHeight } = props;
  const { footer, footerHeight } = props;
  const { origin, destination, isRoundTrip } = route;
  const hasEnoughWidth = useHasEnoughWidth();
  const shrinkDistance = height - minHeight;
  const footerSpace = footer ? footerHeight : 0;
  const interpolateScroll = (from: number, to: number, outputRange: [number, number]) =>
    scrollY.interpolate({
      inputRange: [shrinkDistance * from, shrinkDistance * to],
      outputRange,
      extrapolate: 'clamp',
    });
  const glyph = isRoundTrip ? 'TRANSIT_RETURN' : 'TRANSIT_ONE_WAY';
  const renderEndpoint = ({ code, city }: BookingRoute['origin'], isLast = false) => (
    <View style={[styles.endpoint, isLast && styles.destination]}>
      <Text
        variant={hasEnoughWidth ? 'display' : 'title'}
        tone="inverse"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        fsClass="bki-text-airportCode-bw"
      >
        {code}
      </Text>
      <Text
        variant="caption"
        tone="inverse"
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
        style={[styles.fill, styles.darkOverlay, { opacity: interpolateScroll(0.6, 1, [0, 1]) }]}
      />
      <Animated.View
        fsClass="bki-animatedView-route-bw"
        pointerEvents="none"
        style={[
          styles.expandedRoute,
          { top: barHeight, bottom: footerHeight, opacity: interpolateScroll(0, 0.6, [1, 0]) },
        ]}
      >
        <Animated.View style={{ opacity: interpolateScroll(0, 0.2, [1, 0]) }}>
          <Text
            variant="lead"
            level={1}
            tone="inverse"
            center
            maxFontSizeMultiplier={1.2}
            fsClass="bki-text-headerTitle-bw"
          >
            {title}
          </Text>
          {subtitle !== undefined && (
            <Text
              variant="title"
              tone="inverse"
              center
              numberOfLines={1}
              maxFontSizeMultiplier={1.2}
              fsClass="bki-text-headerSubtitle-bw"
            >
              {subtitle}
            </Text>
          )}
        </Animated.View>
        <View fsClass="bki-view-ends-bw" style={styles.endpoints}>
          {renderEndpoint(origin)}
          <Icon name={glyph} color="WHITE" size={22} lineHeight={42} flip />
          {renderEndpoint(destination, true)}
        </View>
      </Animated.View>
      <Animated.View
        aria-hidden
        pointerEvents="none"
        fsClass="bki-animatedView-routeLine-bw"
        style={[
          styles.collapsedRoute,
          {
            bottom: COLLAPSED_LINE_BOTTOM + footerSpace,
            opacity: interpolateScroll(0.6, 1, [0, 1]),
          },
        ]}
      >
        <Text variant="strong" tone="inverse" maxFontSizeMultiplier={1.2}>
          {origin.code}
        </Text>
        <Icon name={glyph} color="WHITE" size={12} lineHeight={20} flip />
        <Text variant="strong" tone="inverse" maxFontSizeMultiplier={1.2}>
          {destination.code}
        </Text>
      </Animated.View>
      {footer && (
        <View style={styles.footer}>
          <Animated.View
            style={[
              styles.footerBackground,
              { transform: [{ scaleX: interpolateScroll(0, 1, [MIN_FOOTER_SCALE, 1]) }] },
            ]}
          />
          {footer}
        </View>
      )}
    </View>
  );
});

const { padding, scale, width } = metrics;

const COLLAPSED_LINE_BOTTOM = scale(10);
/**
 * The footer's background is as wide as the content at first, and reaches the screen's edges once
 * the header is collapsed.
 */
const MIN_FOOTER_SCALE = 1 - (2 * padding) / width;

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill },
  darkOverlay: { backgroundColor: 'rgba(12, 31, 63, 0.9)' },
  expandedRoute: {
    position: 'absolute',
    left: padding,
    right: padding,
    justifyContent: 'space-evenly',
  },
  endpoints: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  endpoint: { flex: 1 },
  destination: { alignItems: 'flex-end' },
  collapsedRoute: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
  },
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingHorizontal: padding },
  footerBackground: {
    ...StyleSheet.absoluteFill,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.WHITE,
  },
});
