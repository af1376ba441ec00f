import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AnimatedCachedImage } from '#/components/layout/animated-cached-image';
import { Room } from '#/components/layout/Room';
import { colors, metrics } from '#/config/theme';
import type { FrontCabin } from '#/models/trips/frontCabin';
import { Gradient } from '#/platform/gradient';

import { getCabinPicture } from './cabins';

/** The cabin, in all the room that the words below leave on a page of ink. */
export const CabinScene = ({ cabin }: { cabin: FrontCabin }) => {
  const { top } = useSafeAreaInsets();
  return (
    <Room style={{ minHeight: top + LEAST_PICTURE }}>
      {(height) => (
        <>
          <AnimatedCachedImage
            source={getCabinPicture(cabin, { width: metrics.width, height })}
            style={styles.picture}
          />
          <Gradient colors={INTO_INK} style={styles.dusk} />
        </>
      )}
    </Room>
  );
};

const INTO_INK = ['rgba(8, 23, 48, 0)', colors.QV_BRAND_DARK_BLUE] as const;
const LEAST_PICTURE = 160;

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  // The picture fades before the first word.
  dusk: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 48 },
});
