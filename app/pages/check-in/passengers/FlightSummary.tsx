import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ImageRound } from '#/components/form/ImageRound';
import type { PageHead } from '#/components/page/PageHead';
import { Text } from '#/components/text';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { colors, metrics } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { describeLeavingDay } from '#/models/trips/flightTimes';
import { getAirportImageUrl } from '#/services/content/pictureAddresses';
import type { RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';

interface Props {
  leg: BookedLegUIModel;
  /** The address of a picture of the destination. */
  image?: string;
}

const Picture = ({ leg, image, size }: Props & { size: number }) => {
  const info = useSelector(({ destinations }: RootState) => destinations.destinationInfo);
  const code = leg.arrivalAirportCode ?? '';
  const unknown = info[code] ? 'NO_OPERATED_BY_QV' : 'NO_IMAGE';
  const picture = image || getAirportImageUrl(info, code) || unknown;
  return (
    <ImageRound image={picture} width={size} height={size} backgroundColor="QV_LIGHT_BLUE_ULTRA" />
  );
};

/** A city of two words needs two lines. */
const LONG_NAME = 12;

const Words = ({
  leg,
  fading,
}: Pick<Props, 'leg'> & { fading?: Animated.WithAnimatedValue<number> }) => {
  const language = useSelector(getLanguage);
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const day = describeLeavingDay(leg, language);
  const first = leg.firstFlight;
  const flight = first?.getOperatingFlightNumber();
  useEffect(() => {
    if (!first) recordNonFatalError('Error getting segment in PassengerDetails', leg.legCode);
  }, [first, leg.legCode]);
  const city = airports.getAirportCityByCode(leg.arrivalAirportCode);
  return (
    <>
      <Text tone="quiet">{`${airports.getAirportCityByCode(leg.departureAirportCode)} →`}</Text>
      <Text variant={city.length > LONG_NAME ? 'heading' : 'display'} level={1}>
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
    <Picture {...props} size={SMALL} />
    <View style={styles.words}>
      <Words leg={props.leg} />
    </View>
  </View>
);

const TallSummary = ({ y, ...props }: Props & { y: Animated.Value }) => {
  const follow = (from: number, to: number) =>
    y.interpolate({ inputRange: [0, WAY], outputRange: [from, to], extrapolate: 'clamp' });
  // The low head is the lower part of the tall one.
  const translateY = follow(0, (TALL - LOW) / 2);
  const picture = [{ translateY }, { scale: follow(1, SMALLEST / LARGE) }];
  const words = [
    { translateY },
    { translateX: follow(0, SMALLEST - LARGE) },
    { scale: follow(1, 0.7) },
  ];
  return (
    <View style={[styles.summary, styles.tall]}>
      <Animated.View style={{ transform: picture, transformOrigin: 'left' }}>
        <Picture {...props} size={LARGE} />
      </Animated.View>
      <Animated.View style={[styles.words, { transform: words, transformOrigin: 'left' }]}>
        <Words leg={props.leg} fading={follow(1, 0)} />
      </Animated.View>
    </View>
  );
};

const { scale } = metrics;

const SMALL = scale(72);
const LARGE = scale(110);
const SMALLEST = scale(52);
const TALL = scale(150);
const LOW = scale(65);
/** The bar above it goes away meanwhile. */
const WAY = scale(140);

/** The same above the travellers, where it shrinks while they scroll. */
export const getFlightHead = (props: Props): PageHead => ({
  height: TALL,
  minHeight: LOW,
  movesBar: true,
  draw: (y) => <TallSummary y={y} {...props} />,
});

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  tall: {
    height: TALL,
    paddingHorizontal: metrics.padding,
    backgroundColor: colors.WHITE,
    boxShadow: '0 2px 12px rgba(12, 31, 63, 0.08)',
  },
  words: { flex: 1 },
  ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});
