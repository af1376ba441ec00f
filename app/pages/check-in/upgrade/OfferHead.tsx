import { Image, StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { type FrontCabin, getFrontCabin } from '#/models/trips/frontCabin';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { seatOf } from './cabins';

interface Props {
  cabin: FrontCabin;
  title: string;
  subtitle: string;
  /** All of the trip. */
  flights: readonly SegmentUIModel[];
}

/** What lies behind, where a flight has a front cabin of its own kind. The second picture leads over to the page. */
const groundsOf = (cabins: readonly FrontCabin[]): readonly ImageKey[] => {
  if (cabins.every((cabin) => cabin === 'ALTIVA_LIGHT')) return ['ALTIVA_LIGHT_UPGRADE_BG'];
  const isSpecial = cabins.length > 1 && cabins.some((cabin) => cabin !== 'ALTIVA');
  return isSpecial ? ['ALTIVA_LIGHT_MIXED_UPGRADE_BG', 'gradient_altiva_light'] : [];
};

/** The cabin on offer: its seat, and what it is. */
export const OfferHead = ({ cabin, title, subtitle, flights }: Props) => {
  const [ground, below] = groundsOf(flights.map(getFrontCabin));
  return (
    <View style={styles.head}>
      {below && <Image source={images[below]} resizeMode="cover" style={styles.below} />}
      {ground && <Image source={images[ground]} resizeMode="cover" style={styles.ground} />}
      {ground && <View style={[StyleSheet.absoluteFill, styles.shade]} />}
      <Image source={images[seatOf(cabin, flights)]} resizeMode="contain" style={styles.picture} />
      <Text variant="display" level={1} tone={ground ? 'light' : 'ink'} center>
        {title}
      </Text>
      <Text variant="lead" tone={ground ? 'light' : 'quiet'} center>
        {subtitle}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  // To the edges of the page.
  head: { gap: 16, margin: -metrics.padding, marginBottom: 0, padding: metrics.padding },
  ground: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    width: '100%',
    height: '100%',
  },
  below: { position: 'absolute', top: '100%', right: 0, left: 0, width: '100%', height: 220 },
  // White words can be read on all of it.
  shade: { backgroundColor: 'rgba(59, 32, 99, 0.6)' },
  picture: { alignSelf: 'center', width: 220, height: 150 },
});
