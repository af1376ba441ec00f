import type { ReactNode } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';

import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';

import type { DrawingType } from './aircraft';
import { type Cabin, WALL_WIDTH } from './cabin';

interface Props {
  drawing: DrawingType;
  cabin: Cabin;
  /** Stands in the nose, before the first row. */
  nose: ReactNode;
  children: ReactNode;
  /** How far the cabin lies below the top. */
  onLayout: (top: number) => void;
}

/** The pictures are 375 by 510, with a body of 342; a nose fills the lower half of its picture. */
const IMAGE_SIZE = { width: 375, height: 510, body: 342, nose: 262 };
/** A blunter nose brings the first row nearer. In a slim one the legend takes two lines, and needs the height. */
const getNoseBluntness = ({ width }: Cabin): number => (width < 300 ? 1 : 0.78);
/** Android does not know how to slant anything: there the wings stand out straight. */
const sweep = (angle: string) => ({
  transform: Platform.OS === 'android' ? [] : [{ skewY: angle }],
});

/** The aircraft from above, with the cabin between its nose and its tail. */
export const Fuselage = ({ drawing, cabin, nose, children, onLayout }: Props) => {
  const scale = cabin.width / IMAGE_SIZE.body;
  const picture = { width: IMAGE_SIZE.width * scale, height: IMAGE_SIZE.height * scale };
  const bluntness = getNoseBluntness(cabin);
  const [from, length] = cabin.wings;
  // Beyond the window's edge nobody sees them.
  const wing = {
    top: `${from * 100}%`,
    height: `${length * 100}%`,
    width: (metrics.width - cabin.width) / 2 + WALL_WIDTH,
  } as const;
  const outside = { marginHorizontal: (cabin.width - picture.width) / 2 };
  return (
    <>
      <View style={[styles.nose, outside, { height: IMAGE_SIZE.nose * scale * bluntness }]}>
        <Image
          source={images[`${drawing}_COCKPIT`]}
          resizeMode="stretch"
          style={[picture, { height: picture.height * bluntness }]}
        />
        <View style={styles.inNose}>{nose}</View>
      </View>
      <View style={styles.middle} onLayout={({ nativeEvent }) => onLayout(nativeEvent.layout.y)}>
        <View style={[styles.wing, wing, { left: 0 }, sweep('-24deg')]} />
        <View style={[styles.wing, wing, { right: 0 }, sweep('24deg')]} />
        <View testID="cabin" style={[styles.cabin, { width: cabin.width }]}>
          {children}
        </View>
      </View>
      <Image source={images[`${drawing}_TAIL`]} style={[picture, outside]} />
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
