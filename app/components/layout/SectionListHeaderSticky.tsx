/*
 * Draws a title bar that slides in over the top of its container. The caller owns `animated` and
 * moves it between 0 and 1.
 */
import { memo } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';

interface SectionListHeaderStickyProps {
  title?: string;
  animated: Animated.Value | Animated.AnimatedInterpolation<number>;
}

const HEIGHT = metrics.scale(30);

const SectionListHeaderStickyView = ({ title = '', animated }: SectionListHeaderStickyProps) => {
  // At 0 the bar is just above the edge, at 0.5 half of it is visible, and at 1 it is in place.
  // `clamp` stops it there for values such as 1.2, which would otherwise leave a gap above it.
  const translateY = animated.interpolate({
    inputRange: [0, 1],
    outputRange: [-HEIGHT, 0],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View style={[styles.bar, { transform: [{ translateY }] }]}>
      {title !== '' && <Text tone="inverse">{title}</Text>}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    justifyContent: 'center',
    height: HEIGHT,
    paddingHorizontal: metrics.scale(20),
    backgroundColor: colors.BLUE_SECONDARY,
  },
});

export const SectionListHeaderSticky = memo(SectionListHeaderStickyView);
