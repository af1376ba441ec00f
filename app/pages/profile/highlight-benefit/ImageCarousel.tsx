import { StyleSheet, View } from 'react-native';

import { Carousel } from '#/components/layout/pager';
import { metrics } from '#/config/theme';

import { AnimatedLoadImage } from './AnimatedLoadImage';

/** Pictures to swipe from one to the next. */
export const ImageCarousel = ({ data }: { data: readonly string[] }) => (
  <Carousel alwaysShowsDots>
    {data.map((address) => (
      <View key={address} style={styles.card}>
        <AnimatedLoadImage imgSrc={address} />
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
