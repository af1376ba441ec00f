import { StyleSheet, View } from 'react-native';

import AnimatedCachedImage from '#/components/layout/animated-cached-image/AnimatedCachedImage';
import { Text } from '#/components/text';
import { metrics } from '#/config/theme';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';

import { getCabinImage } from './cabins';

interface Props {
  cabin: PremiumCabin;
  title: string;
  subtitle?: string;
}

export const UpgradeOfferHeader = ({ cabin, title, subtitle }: Props) => (
  <View>
    <AnimatedCachedImage
      source={getCabinImage(cabin, { width: metrics.width, height: IMAGE_HEIGHT })}
      style={styles.image}
    />
    <Text variant="heading" level={1} center aria-live="polite">
      {title}
    </Text>
    {subtitle && (
      <Text tone="secondary" center>
        {subtitle}
      </Text>
    )}
  </View>
);

const IMAGE_HEIGHT = metrics.isLow ? 140 : 220;

const styles = StyleSheet.create({
  image: { height: IMAGE_HEIGHT, margin: -metrics.padding, marginBottom: metrics.padding },
});
