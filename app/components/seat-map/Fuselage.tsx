import type { ReactNode } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';

import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';

import type { DrawingType } from './aircraft';
import { type Cabin, WALL_WIDTH } from './cabin';

interface Props {
  drawing: DrawingType;
  cabin: Cabin;
  nose: ReactNode;
  children: ReactNode;
  /** Called with the distance of the cabin from the top of the map. */
  onLayout: (top: number) => void;
}

/**
 * Dimensions of the cockpit and tail images. `body` is the width of the fuselage in them, `nose`
 * the height of the nose, which fills the lower half of the cockpit image.
 */
const IMAGE_SIZE = { width: 375, height: 510, body: 342, nose: 262 };
/**
 * Flattens the nose, so that the first row is closer to the top. In a narrow aircraft the legend
 * takes two lines and needs the full height.
 */
const getNoseHeightFactor = ({ width }: Cabin): number => (width < 300 ? 1 : 0.78);
/** Android cannot render a skewed view: its wings are straight. */
const skew = (angle: string) => ({
  transform: Platform.OS === 'android' ? [] : [{ skewY: angle }],
});

export const Fuselage = ({ drawing, cabin, nose, children, onLayout }: Props) => {
  const scale = cabin.width / IMAGE_SIZE.body;
  const scaledSize = { width: IMAGE_SIZE.width * scale, height: IMAGE_SIZE.height * scale };
  const noseHeightFactor = getNoseHeightFactor(cabin);
  const [from, length] = cabin.wings;
  const wing = {
    top: `${from * 100}%`,
    height: `${length * 100}%`,
    width: (metrics.width - cabin.width) / 2 + WALL_WIDTH,
  } as const;
  const imageMargin = { marginHorizontal: (cabin.width - scaledSize.width) / 2 };
  return (
    <>
      <View
        style={[styles.nose, imageMargin, { height: IMAGE_SIZE.nose * scale * noseHeightFactor }]}
      >
        <Image
          source={images[`${drawing}_COCKPIT`]}
          resizeMode="stretch"
          style={[scaledSize, { height: scaledSize.height * noseHeightFactor }]}
        />
        <View style={styles.inNose}>{nose}</View>
      </View>
      <View style={styles.middle} onLayout={({ nativeEvent }) => onLayout(nativeEvent.layout.y)}>
        <View style={[styles.wing, wing, { left: 0 }, skew('-24deg')]} />
        <View style={[styles.wing, wing, { right: 0 }, skew('24deg')]} />
        <View testID="cabin" style={[styles.cabin, { width: cabin.width }]}>
          {children}
        </View>
      </View>
      <Image source={images[`${drawing}_TAIL`]} style={[scaledSize, imageMargin]} />
    </>
  );
};

const styles = StyleSheet.create({
  nose: { justifyContent: 'flex-end', overflow: 'hidden' },
  inNose: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', alignItems: 'center' },
  middle: { alignSelf: 'stretch', alignItems: 'center' },
  wing: { position: 'absolute', backgroundColor: colors.GREY_LIGHT },
  cabin: {
    backgroundColor: colors.WHITE,
    borderLeftWidth: WALL_WIDTH,
    borderRightWidth: WALL_WIDTH,
    borderColor: colors.GREY_MEDIUM,
  },
});
