import { StyleSheet, View } from 'react-native';

import { AnimatedCachedImage } from '#/components/layout/animated-cached-image';
import { Text } from '#/components/text';
import { metrics } from '#/config/theme';
import type { FrontCabin } from '#/models/trips/frontCabin';

import { getCabinPicture } from './cabins';

interface Props {
  cabin: FrontCabin;
  title: string;
  subtitle?: string;
}

/** The cabin on offer: its seats, and what it is. */
export const OfferHead = ({ cabin, title, subtitle }: Props) => (
  <View>
    <AnimatedCachedImage
      source={getCabinPicture(cabin, { width: metrics.width, height: PICTURE_HEIGHT })}
      style={styles.picture}
    />
    <Text variant="heading" level={1} center aria-live="polite">
      {title}
    </Text>
    {subtitle && (
      <Text tone="quiet" center>
        {subtitle}
      </Text>
    )}
  </View>
);

const PICTURE_HEIGHT = metrics.isLow ? 140 : 220;

const styles = StyleSheet.create({
  // To the edges of the page.
  picture: { height: PICTURE_HEIGHT, margin: -metrics.padding, marginBottom: metrics.padding },
});
