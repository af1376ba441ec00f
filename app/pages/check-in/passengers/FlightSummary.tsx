import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ImageRound } from '#/components/form/ImageRound';
import type { CollapsingHeader } from '#/components/page/CollapsingHeader';
import { Text } from '#/components/text';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { colors, metrics } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { formatDay } from '#/models/trips/flightTimes';
import { getAirportImageUrl } from '#/services/content/imageUrls';
import type { RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';

interface Props {
  leg: BookedLegUIModel;
  image?: string;
}

const SummaryImage = ({ leg, image, size }: Props & { size: number }) => {
  const info = useSelector(({ destinations }: RootState) => destinations.destinationInfo);
  const code = leg.arrivalAirportCode ?? '';
  const placeholder = info[code] ? 'NO_OPERATED_BY_QV' : 'NO_IMAGE';
  const imageSource = image || getAirportImageUrl(info, code) || placeholder;
  return (
    <ImageRound
      image={imageSource}
      width={size}
      height={size}
      backgroundColor="QV_LIGHT_BLUE_ULTRA"
    />
  );
};

const MAX_DISPLAY_NAME_LENGTH = 12;

const SummaryText = ({
  leg,
  fading,
}: Pick<Props, 'leg'> & { fading?: Animated.WithAnimatedValue<number> }) => {
  const language = useSelector(getLanguage);
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const day = formatDay(leg.departureDateTime, language);
  const firstFlight = leg.firstFlight;
  const flightNumber = firstFlight?.getOperatingFlightNumber();
  useEffect(() => {
    if (!firstFlight) recordNonFatalError('Error getting segment in PassengerDetails', leg.legCode);
  }, [firstFlight, leg.legCode]);
  const city = airports.getAirportCityByCode(leg.arrivalAirportCode);
  return (
    <>
      <Text tone="secondary">{`${airports.getAirportCityByCode(leg.departureAirportCode)} →`}</Text>
      <Text variant={city.length > MAX_DISPLAY_NAME_LENGTH ? 'heading' : 'display'} level={1}>
        {city}
      </Text>
      <Animated.View style={[styles.ends, { opacity: fading }]}>
        <Text tone="secondary">{day}</Text>
        <Text tone="secondary">{flightNumber}</Text>
      </Animated.View>
    </>
  );
};

export const FlightSummary = (props: Props) => (
  <View style={styles.summary}>
    <SummaryImage {...props} size={IMAGE_SIZE} />
    <View style={styles.text}>
      <SummaryText leg={props.leg} />
    </View>
  </View>
);

const CollapsingSummary = ({ y, ...props }: Props & { y: Animated.Value }) => {
  const interpolate = (from: number, to: number) =>
    y.interpolate({
      inputRange: [0, SHRINK_DISTANCE],
      outputRange: [from, to],
      extrapolate: 'clamp',
    });
  // The collapsed header is the lower part of the expanded one.
  const translateY = interpolate(0, (EXPANDED_HEIGHT - COLLAPSED_HEIGHT) / 2);
  const imageTransform = [
    { translateY },
    { scale: interpolate(1, COLLAPSED_IMAGE_SIZE / EXPANDED_IMAGE_SIZE) },
  ];
  const textTransform = [
    { translateY },
    { translateX: interpolate(0, COLLAPSED_IMAGE_SIZE - EXPANDED_IMAGE_SIZE) },
    { scale: interpolate(1, 0.7) },
  ];
  return (
    <View style={[styles.summary, styles.tall]}>
      <Animated.View style={{ transform: imageTransform, transformOrigin: 'left' }}>
        <SummaryImage {...props} size={EXPANDED_IMAGE_SIZE} />
      </Animated.View>
      <Animated.View style={[styles.text, { transform: textTransform, transformOrigin: 'left' }]}>
        <SummaryText leg={props.leg} fading={interpolate(1, 0)} />
      </Animated.View>
    </View>
  );
};

const { scale } = metrics;

const IMAGE_SIZE = scale(72);
const EXPANDED_IMAGE_SIZE = scale(110);
const COLLAPSED_IMAGE_SIZE = scale(52);
const EXPANDED_HEIGHT = scale(150);
const COLLAPSED_HEIGHT = scale(65);
const SHRINK_DISTANCE = scale(140);

export const getFlightHeader = (props: Props): CollapsingHeader => ({
  height: EXPANDED_HEIGHT,
  minHeight: COLLAPSED_HEIGHT,
  hidesSubheader: true,
  render: (y) => <CollapsingSummary y={y} {...props} />,
});

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  tall: {
    height: EXPANDED_HEIGHT,
    paddingHorizontal: metrics.padding,
    backgroundColor: colors.WHITE,
    boxShadow: '0 2px 12px rgba(12, 31, 63, 0.08)',
  },
  text: { flex: 1 },
  ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});
