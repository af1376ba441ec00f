import { Animated, Easing, StyleSheet, View } from 'react-native';

import { useTransitionValue } from '#/components/page/motion/useTransitionValue';
import { colors } from '#/config/theme';

const MARKER_SIZE = 18;
const PROFILE_HEADER_ANIMATION_DURATION = 750;
const easeInOut = Easing.bezier(0.645, 0.045, 0.355, 1);

interface Props {
  active: number;
  total: number;
  width: number;
}

/** Hidden from screen readers, because the text below says the same. */
export const ProgressBar = ({ active, total, width }: Props) => {
  const progress = useTransitionValue(active, {
    from: 0,
    duration: PROFILE_HEADER_ANIMATION_DURATION,
    easing: easeInOut,
  });
  const move = (from: number, to: number) => [
    {
      translateX: progress.interpolate({
        inputRange: [0, total],
        outputRange: [from, to],
        extrapolate: 'clamp',
      }),
    },
  ];

  return (
    <View aria-hidden style={[styles.bar, { width }]}>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, { transform: move(-width, 0) }]} />
      </View>
      <Animated.View style={[styles.marker, { transform: move(0, width - MARKER_SIZE) }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { justifyContent: 'center', height: 28 },
  track: { height: 10, borderRadius: 5, overflow: 'hidden', backgroundColor: '#434F5A' },
  fill: { height: 10, borderRadius: 5, backgroundColor: colors.TURQUESA_HOVER },
  marker: {
    position: 'absolute',
    left: 0,
    width: MARKER_SIZE,
    height: MARKER_SIZE,
    borderWidth: 2,
    borderRadius: MARKER_SIZE / 2,
    borderColor: colors.WHITE,
    backgroundColor: colors.TURQUESA_HOVER,
  },
});
