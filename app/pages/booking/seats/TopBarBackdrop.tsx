import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { images } from '#/config/theme/images';
import { useTopBarHeight } from '#/platform/navigation';

const IMAGE_BELOW_TOP_BAR = 10;

export const TopBarBackdrop = ({ children }: { children: ReactNode }) => {
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <View style={[styles.header, { height: top + useTopBarHeight() + IMAGE_BELOW_TOP_BAR }]}>
        <Image source={images.BOOKING_PASSENGERS_HEADER} style={styles.image} />
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { overflow: 'hidden' },
  image: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 'auto',
    aspectRatio: 780 / 1248,
    marginBottom: '-103%',
  },
});
