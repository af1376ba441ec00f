import { StyleSheet, View } from 'react-native';

import { colors } from '#/config/theme';
import { Gradient } from '#/platform/gradient';

import { DestinationPicture } from './DestinationPicture';

interface Props {
  airportCode: string;
  height: number;
  /** Of the top bar, which lies over it. */
  barHeight: number;
  /** How far the words at its foot reach up, if there are any. */
  wordsHeight?: number;
  /** Of the picture, for session recording. */
  fsClass?: string;
}

/** The first of the words still lie on the picture, which ends in ink. */
const OVERLAP = 34;
const DUSK = 62;

const INK = colors.QV_BRAND_BLUE;
const SHADED = 'rgba(12, 31, 63, 0.6)';
const CLEAR = 'rgba(12, 31, 63, 0)';

/** A page begins with where somebody flies: the landmark above the words, which stand on ink. It fills its parent. */
export const DestinationHead = (props: Props) => {
  const { airportCode, height, barHeight, wordsHeight = OVERLAP, fsClass } = props;
  const horizon = height - wordsHeight + OVERLAP;
  return (
    <View style={styles.head}>
      <DestinationPicture
        airportCode={airportCode}
        height={horizon}
        fsClass={fsClass}
        style={styles.ground}
      />
      <Gradient
        colors={[SHADED, SHADED, CLEAR]}
        locations={[0, 0.6, 1]}
        style={[styles.shade, { height: barHeight + 16 }]}
      />
      <Gradient
        colors={[CLEAR, SHADED, INK]}
        locations={[0, 0.5, 1]}
        style={[styles.shade, { top: horizon - DUSK, height: DUSK }]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  head: { ...StyleSheet.absoluteFill, backgroundColor: INK },
  // Until the picture is there.
  ground: { backgroundColor: INK },
  shade: { position: 'absolute', left: 0, right: 0 },
});
