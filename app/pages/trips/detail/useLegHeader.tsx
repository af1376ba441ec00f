import { useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import type { CollapsingHeader } from '#/components/page/CollapsingHeader';
import { Text, useTranslations } from '#/components/text';
import { DestinationHeader } from '#/components/trip/destination/DestinationHeader';
import { FlightStatusBadge } from '#/components/trip/FlightStatusBadge';
import { colors, metrics } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { ShownStatus } from '#/models/trips/legProgress';
import { useTopBarHeight } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';

import { AlertsHint } from './AlertsHint';

const { isLow, padding, scale } = metrics;

const EXPANDED_HEIGHT = scale(isLow ? 130 : 190);
const COLLAPSED_HEIGHT = scale(34);
const TEXT_BOTTOM_PADDING = scale(16);

interface Options {
  pnrCode: string;
  leg: BookedLegUIModel;
  status?: ShownStatus;
}

export const useLegHeader = ({ pnrCode, leg, status }: Options): CollapsingHeader => {
  const t = useTranslations();
  const { top } = useSafeAreaInsets();
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const getCityName = (code: string) => airports.getAirportCityByCode(code) || code;
  const city = getCityName(leg.arrivalAirportCode);
  const barHeight = top + useTopBarHeight();
  const [expandedHeight, setExpandedHeight] = useState(EXPANDED_HEIGHT);
  const fitText = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setExpandedHeight(Math.max(EXPANDED_HEIGHT, layout.height + TEXT_BOTTOM_PADDING));
  const [height, minHeight] = [barHeight + expandedHeight, barHeight + COLLAPSED_HEIGHT];
  const render = (scrollY: Animated.Value) => {
    const fade = (from: number, to: number, outputRange: [number, number]) =>
      scrollY.interpolate({
        inputRange: [
          (expandedHeight - COLLAPSED_HEIGHT) * from,
          (expandedHeight - COLLAPSED_HEIGHT) * to,
        ],
        outputRange,
        extrapolate: 'clamp',
      });
    return (
      <View pointerEvents="none" style={styles.fill}>
        <DestinationHeader
          airportCode={leg.arrivalAirportCode}
          height={height}
          barHeight={barHeight}
          textPosition="left"
        />
        <Animated.View style={[styles.fill, styles.bar, { opacity: fade(0.5, 1, [0, 1]) }]} />
        <Animated.View onLayout={fitText} style={[styles.text, { opacity: fade(0, 0.7, [1, 0]) }]}>
          <View style={styles.status}>{status && <FlightStatusBadge status={status} />}</View>
          <View style={styles.names}>
            <Text tone="inverse">{`${getCityName(leg.departureAirportCode)} ${t('NATIVE_HOME_TO')}`}</Text>
            <Text variant="display" tone="inverse" level={1} maxFontSizeMultiplier={1}>
              {city}
            </Text>
          </View>
          <View style={styles.footer}>
            <Text variant="strong" tone="inverse">{`#${pnrCode}`}</Text>
            <AlertsHint pnrCode={pnrCode} scrollY={scrollY} />
          </View>
        </Animated.View>
        <Animated.View aria-hidden style={[styles.line, { opacity: fade(0.7, 1, [0, 1]) }]}>
          <Text variant="strong" tone="inverse" numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {city}
          </Text>
        </Animated.View>
      </View>
    );
  };
  return { height, minHeight, render };
};

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill },
  bar: { backgroundColor: colors.QV_LIGHT_BLUE },
  text: {
    position: 'absolute',
    left: padding,
    right: padding,
    bottom: TEXT_BOTTOM_PADDING,
    gap: 8,
    minHeight: EXPANDED_HEIGHT - TEXT_BOTTOM_PADDING,
  },
  status: { alignSelf: 'flex-end', marginBottom: 'auto' },
  names: { maxWidth: '64%' },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  line: {
    position: 'absolute',
    left: padding,
    right: padding,
    bottom: scale(8),
    alignItems: 'center',
  },
});
