import { StyleSheet, View } from 'react-native';

import { colors, metrics } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import { Gradient } from '#/platform/gradient';

import { DestinationImage } from './DestinationImage';

interface Props {
  airportCode?: string;
  image?: ImageKey;
  height: number;
  barHeight: number;
  /** Where there is text on the image. Without text, the lower edge fades into the page. */
  textPosition?: 'left' | 'sides';
  fsClass?: string;
}

const FADE_HEIGHT = 62;

const { width } = metrics;
/**
 * These positions keep the landmark in the image visible: to the right of the text, or between two
 * texts and below a title.
 */
const IMAGE_POSITIONS = {
  left: (height: number) => ({ width: width * 1.35, height, top: 0 }),
  sides: () => ({ width, height: width * 1.6, top: -width / 4 }),
};

const DARK_BLUE = colors.QV_BRAND_BLUE;
const DARK_OVERLAY = 'rgba(12, 31, 63, 0.6)';
const LIGHT_OVERLAY = 'rgba(12, 31, 63, 0.4)';
const TRANSPARENT = 'rgba(12, 31, 63, 0)';

const OVERLAY_GRADIENTS = {
  left: [DARK_OVERLAY, DARK_OVERLAY, TRANSPARENT, TRANSPARENT],
  sides: [DARK_OVERLAY, DARK_OVERLAY, LIGHT_OVERLAY, DARK_OVERLAY, DARK_OVERLAY],
} as const;

export const DestinationHeader = (props: Props) => {
  const {
    airportCode,
    image = 'BOOKING_BG_HEADER',
    height,
    barHeight,
    textPosition,
    fsClass,
  } = props;
  const imagePosition = textPosition ? IMAGE_POSITIONS[textPosition](height) : { width, height };
  return (
    <View style={styles.header}>
      <DestinationImage
        {...{ airportCode, fsClass }}
        {...imagePosition}
        fallbackImage={image}
        style={[styles.background, imagePosition]}
      />
      {textPosition ? (
        <Gradient colors={OVERLAY_GRADIENTS[textPosition]} to="right" style={styles.fill} />
      ) : (
        <Gradient
          colors={[TRANSPARENT, DARK_OVERLAY, DARK_BLUE]}
          locations={[0, 0.5, 1]}
          style={[styles.shade, { top: height - FADE_HEIGHT, height: FADE_HEIGHT }]}
        />
      )}
      <Gradient
        colors={[DARK_OVERLAY, DARK_OVERLAY, TRANSPARENT]}
        locations={[0, 0.6, 1]}
        style={[styles.shade, { height: barHeight + 16 }]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: DARK_BLUE },
  fill: { ...StyleSheet.absoluteFill },
  background: { position: 'absolute', left: 0, backgroundColor: DARK_BLUE },
  shade: { position: 'absolute', left: 0, right: 0 },
});
