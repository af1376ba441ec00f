import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Pager, { PageDots } from '#/components/layout/pager';
import { metrics } from '#/config/theme';

import { AnimatedLoadImage } from './AnimatedLoadImage';

/** Pictures to swipe from one to the next. */
export const ImageCarousel = ({ data }: { data: readonly string[] }) => {
  const [index, setIndex] = useState(0);
  return (
    <View style={styles.carousel}>
      <Pager hasCards onPage={setIndex}>
        {data.map((address) => (
          <View key={address} style={styles.card}>
            <AnimatedLoadImage imgSrc={address} />
          </View>
        ))}
      </Pager>
      <PageDots count={data.length} index={index} />
    </View>
  );
};

const styles = StyleSheet.create({
  carousel: { gap: 12 },
  card: {
    height: metrics.scale(221),
    borderRadius: metrics.borderRadius,
    overflow: 'hidden',
  },
});
