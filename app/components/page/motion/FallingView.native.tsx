import { useState } from 'react';
import { Animated, Easing } from 'react-native';

import { useVisibleEffect } from '#/platform/navigation';

import { FALL_DURATION_MS, type FallingViewProps, FALL_OFFSET } from './FallingViewProps';
import { getAnimationDuration } from './index';

/** Falls past its place as long as it is in view. Who wants less motion doesn't see it. */
export const FallingView = ({ isFalling, style, children }: FallingViewProps) => {
  const [way] = useState(() => new Animated.Value(0));
  useVisibleEffect(() => {
    if (!isFalling || !getAnimationDuration(FALL_DURATION_MS)) return undefined;
    const fall = Animated.timing(way, {
      toValue: 1,
      duration: FALL_DURATION_MS,
      easing: Easing.out(Easing.ease),
      isInteraction: false,
      useNativeDriver: true,
    });
    const falls = Animated.loop(fall);
    falls.start();
    return () => falls.reset();
  }, [isFalling, way]);
  const opacity = way.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 0] });
  const translateY = way.interpolate({
    inputRange: [0, 1],
    outputRange: [-FALL_OFFSET, FALL_OFFSET],
  });
  return (
    <Animated.View aria-hidden style={[style, { opacity, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
};
