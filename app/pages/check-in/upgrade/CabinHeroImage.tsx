import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import AnimatedCachedImage from '#/components/layout/animated-cached-image/AnimatedCachedImage';
import { RemainingHeight } from '#/components/layout/RemainingHeight';
import { colors, metrics } from '#/config/theme';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';
import { Gradient } from '#/platform/gradient';

import { getCabinImage } from './cabins';

export const CabinHeroImage = ({ cabin }: { cabin: PremiumCabin }) => {
  const { top } = useSafeAreaInsets();
  return (
    <RemainingHeight style={{ minHeight: top + MIN_IMAGE_HEIGHT }}>
      {(height) => (
        <>
          <AnimatedCachedImage
            source={getCabinImage(cabin, { width: metrics.width, height })}
            style={styles.image}
          />
          <Gradient colors={FADE_COLORS} style={styles.dusk} />
        </>
      )}
    </RemainingHeight>
  );
};

const FADE_COLORS = ['rgba(8, 23, 48, 0)', colors.QV_BRAND_DARK_BLUE] as const;
const MIN_IMAGE_HEIGHT = 160;

const styles = StyleSheet.create({
  image: { width: '100%', height: '100%' },
  dusk: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 48 },
});
