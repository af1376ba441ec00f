import { Image, StyleSheet } from 'react-native';

import { metrics } from '#/config/theme';
import { images } from '#/config/theme/images';

export const RewardsLogo = ({ isLight = false }: { isLight?: boolean }) => (
  <Image
    accessible={false}
    source={isLight ? images.NORVANE_REWARDS_WHITE : images.NORVANE_REWARDS_BLUE_LOGO}
    resizeMode="contain"
    style={styles.logo}
  />
);

const styles = StyleSheet.create({
  logo: { width: metrics.scale(132), height: metrics.scale(30) },
});
