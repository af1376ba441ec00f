/*
 * Draws one dot per page near the bottom of its parent, or in a column at the right when
 * `vertical`, and fills the dot of the current page. It keeps no state and lets touches through,
 * so the parent has to pass each new index.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { DeviceUtils } from '#/config/DeviceUtils';
import { colors, metrics } from '#/config/theme';

interface Props {
  numPages: number;
  currentIndex: number;
  style?: StyleProp<ViewStyle>;
  dotStyle?: StyleProp<ViewStyle>;
  activeDotStyle?: StyleProp<ViewStyle>;
  vertical?: boolean;
}

/**
 * `activeDotStyle` replaces the white fill instead of adding to it. `dotStyle` comes later in the
 * list, so a background color in it covers the active dot too. An index outside the pages fills no
 * dot.
 */
export const ScrollViewIndicator = ({
  numPages,
  currentIndex,
  style,
  dotStyle,
  activeDotStyle,
  vertical = false,
}: Props) => (
  <View pointerEvents="none" aria-hidden style={[styles.row, style, vertical && styles.column]}>
    {Array.from({ length: numPages }, (_, index) => (
      <View
        key={index}
        style={[
          styles.dot,
          index === currentIndex && (activeDotStyle ?? styles.active),
          dotStyle,
          vertical && styles.verticalDot,
        ]}
      />
    ))}
  </View>
);

const { scaleCoefficient, width, height } = metrics;

/**
 * The column is 200 high and starts 100 above the middle, both scaled, which centers it: from 300
 * to 500 on a screen 800 high at scale 1.
 */
const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 10 * scaleCoefficient,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: (DeviceUtils.isIOS ? 30 : 50) * scaleCoefficient,
  },
  column: {
    flexDirection: 'column',
    top: height / 2 - 100 * scaleCoefficient,
    left: width - 15,
    width: 7,
    height: 200 * scaleCoefficient,
    marginBottom: 0,
  },
  dot: {
    width: 7,
    height: 7,
    marginHorizontal: 3,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.WHITE,
    backgroundColor: colors.TRANSPARENT,
  },
  active: { backgroundColor: colors.WHITE },
  verticalDot: { marginHorizontal: 0, marginVertical: 3 },
});
