import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ImageRound } from '#/components/form/ImageRound';
import type { CollapsingHeader } from '#/components/page/CollapsingHeader';
import { Text } from '#/components/text';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { colors, metrics } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { formatDepartureDay } from '#/models/trips/flightTimes';
import { getAirportImageUrl } from '#/services/content/imageUrls';
import type { RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';

interface Props {
  leg: BookedLegUIModel;
  /** The address of a picture of the destination. */
  image?: string;
}

const SummaryImage = ({ leg, image, size }: Props & { size: number }) => {
  const info = useSelector(({ destinations }: RootState) => destinations.destinationInfo);
  const code = leg.arrivalAirportCode ?? '';
  const unknown = info[code] ? 'NO_OPERATED_BY_QV' : 'NO_IMAGE';
  const picture = image || getAirportImageUrl(info, code) || unknown;
  return (
    <ImageRound image={picture} width={size} height={size} backgroundColor="QV_LIGHT_BLUE_ULTRA" />
  );
};

/** A city of two words needs two lines. */
const MAX_DISPLAY_NAME_LENGTH = 12;

const SummaryText = ({
  leg,
  fading,
}: Pick<Props, 'leg'> & { fading?: Animated.WithAnimatedValue<number> }) => {
  const language = useSelector(getLanguage);
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const day = formatDepartureDay(leg, language);
  const first = leg.firstFlight;
  const flight = first?.getOperatingFlightNumber();
  useEffect(() => {
    if (!first) recordNonFatalError('Error getting segment in PassengerDetails', leg.legCode);
  }, [first, leg.legCode]);
  const city = airports.getAirportCityByCode(leg.arrivalAirportCode);
  return (
    <>
      <Text tone="quiet">{`${airports.getAirportCityByCode(leg.departureAirportCode)} →`}</Text>
      <Text variant={city.length > MAX_DISPLAY_NAME_LENGTH ? 'heading' : 'display'} level={1}>
        {city}
      </Text>
      <Animated.View style={[styles.ends, { opacity: fading }]}>
        <Text tone="quiet">{day}</Text>
        <Text tone="quiet">{flight}</Text>
      </Animated.View>
    </>
  );
};

/** Which flight it is: where to, when, and its number. */
export const FlightSummary = (props: Props) => (
  <View style={styles.summary}>
    <SummaryImage {...props} size={IMAGE_SIZE} />
    <View style={styles.words}>
      <SummaryText leg={props.leg} />
    </View>
  </View>
);

const CollapsingSummary = ({ y, ...props }: Props & { y: Animated.Value }) => {
  const follow = (from: number, to: number) =>
    y.interpolate({
      inputRange: [0, SHRINK_DISTANCE],
      outputRange: [from, to],
      extrapolate: 'clamp',
    });
  // The low head is the lower part of the tall one.
  const translateY = follow(0, (EXPANDED_HEIGHT - COLLAPSED_HEIGHT) / 2);
  const picture = [{ translateY }, { scale: follow(1, COLLAPSED_IMAGE_SIZE / LARGE) }];
  const words = [
    { translateY },
    { translateX: follow(0, COLLAPSED_IMAGE_SIZE - LARGE) },
    { scale: follow(1, 0.7) },
  ];
  return (
    <View style={[styles.summary, styles.tall]}>
      <Animated.View style={{ transform: picture, transformOrigin: 'left' }}>
        <SummaryImage {...props} size={LARGE} />
      </Animated.View>
      <Animated.View style={[styles.words, { transform: words, transformOrigin: 'left' }]}>
        <SummaryText leg={props.leg} fading={follow(1, 0)} />
      </Animated.View>
    </View>
  );
};

const { scale } = metrics;

const IMAGE_SIZE = scale(72);
const LARGE = scale(110);
const COLLAPSED_IMAGE_SIZE = scale(52);
const EXPANDED_HEIGHT = scale(150);
const COLLAPSED_HEIGHT = scale(65);
/** The bar above it goes away meanwhile. */
const SHRINK_DISTANCE = scale(140);

/** The same above the travellers, where it shrinks while they scroll. */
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
  words: { flex: 1 },
  ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});
