import { StyleSheet, View } from 'react-native';

import { Carousel } from '#/components/layout/pager';
import { metrics } from '#/config/theme';

import { AnimatedLoadImage } from './AnimatedLoadImage';

export const ImageCarousel = ({ data }: { data: readonly string[] }) => (
  <Carousel alwaysShowsDots>
    {data.map((url) => (
      <View key={url} style={styles.card}>
        <AnimatedLoadImage imgSrc={url} />
      </View>
    ))}
  </Carousel>
);

const styles = StyleSheet.create({
  card: {
    height: metrics.scale(221),
    borderRadius: metrics.borderRadius,
    overflow: 'hidden',
  },
});
