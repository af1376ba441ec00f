/*
 * Moves its children past their place a limited number of times, with opacity and offset taken
 * from one value between 0 and 1. The children are transparent at both ends, so they are invisible
 * before the first fall, after the last one and when motion is reduced.
 */
import { useState } from 'react';
import { Animated, Easing } from 'react-native';

import { useVisibleEffect } from '#/platform/navigation';

import {
  FALL_COUNT,
  FALL_DURATION_MS,
  type FallingViewProps,
  FALL_OFFSET,
} from './FallingViewProps';
import { getAnimationDuration } from './index';

export const FallingView = ({ isFalling, style, children }: FallingViewProps) => {
  const [progress] = useState(() => new Animated.Value(0));
  useVisibleEffect(() => {
    if (!isFalling || !getAnimationDuration(FALL_DURATION_MS)) return undefined;
    const fall = Animated.timing(progress, {
      toValue: 1,
      duration: FALL_DURATION_MS,
      easing: Easing.out(Easing.ease),
      isInteraction: false,
      useNativeDriver: true,
    });
    const loop = Animated.loop(fall, { iterations: FALL_COUNT });
    loop.start();
    // Puts the value back to 0, so that the view does not stay visible halfway if it is
    // interrupted.
    return () => loop.reset();
  }, [isFalling, progress]);
  const opacity = progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 0] });
  // At 0.5 the offset is 0 and the opacity is 1, so the children are clearest exactly in their
  // place.
  const translateY = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [-FALL_OFFSET, FALL_OFFSET],
  });
  return (
    <Animated.View aria-hidden style={[style, { opacity, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
};
