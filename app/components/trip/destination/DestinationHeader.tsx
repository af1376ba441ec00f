import { StyleSheet, View } from 'react-native';

import { colors, metrics } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import { Gradient } from '#/platform/gradient';

import { DestinationImage } from './DestinationImage';

interface Props {
  airportCode?: string;
  /** Seen where there is no picture of the airport. */
  image?: ImageKey;
  height: number;
  /** Of the top bar, which lies over it. */
  barHeight: number;
  /** Where words stand on it; otherwise the page goes on below it in ink. */
  textPosition?: 'left' | 'sides';
  /** Of the picture, for session recording. */
  fsClass?: string;
}

const DUSK = 62;

const { width } = metrics;
/** Where the landmark stands: right of the words, or between them, below a title in the sky. */
const IMAGE_POSITIONS = {
  left: (height: number) => ({ width: width * 1.35, height, top: 0 }),
  sides: () => ({ width, height: width * 1.6, top: -width / 4 }),
};

const INK = colors.QV_BRAND_BLUE;
const SHADED = 'rgba(12, 31, 63, 0.6)';
const LIGHTER = 'rgba(12, 31, 63, 0.4)';
const CLEAR = 'rgba(12, 31, 63, 0)';

const SHADES = {
  left: [SHADED, SHADED, CLEAR, CLEAR],
  sides: [SHADED, SHADED, LIGHTER, SHADED, SHADED],
} as const;

/** A page begins with where somebody flies. It fills its parent. */
export const DestinationHeader = (props: Props) => {
  const {
    airportCode,
    image = 'BOOKING_BG_HEADER',
    height,
    barHeight,
    textPosition,
    fsClass,
  } = props;
  const place = textPosition ? IMAGE_POSITIONS[textPosition](height) : { width, height };
  return (
    <View style={styles.head}>
      <DestinationImage
        {...{ airportCode, fsClass }}
        {...place}
        fallbackImage={image}
        style={[styles.ground, place]}
      />
      {textPosition ? (
        <Gradient colors={SHADES[textPosition]} to="right" style={styles.fill} />
      ) : (
        <Gradient
          colors={[CLEAR, SHADED, INK]}
          locations={[0, 0.5, 1]}
          style={[styles.shade, { top: height - DUSK, height: DUSK }]}
        />
      )}
      <Gradient
        colors={[SHADED, SHADED, CLEAR]}
        locations={[0, 0.6, 1]}
        style={[styles.shade, { height: barHeight + 16 }]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  head: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: INK },
  fill: { ...StyleSheet.absoluteFill },
  // Until the picture is there.
  ground: { position: 'absolute', left: 0, backgroundColor: INK },
  shade: { position: 'absolute', left: 0, right: 0 },
});
