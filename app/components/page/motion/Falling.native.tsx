/*
 * Drives opacity and position from one value that runs from 0 to 1 in an endless loop. The loop
 * depends on being seen, on `isFalling` and on the motion setting. At rest the value is 0, where
 * the opacity is 0 too, so a view that does not fall is invisible.
 */
import { useState } from 'react';
import { Animated, Easing } from 'react-native';

import { useWhileSeen } from '#/platform/navigation';

import { FALL, type FallingProps, HALF_WAY } from './FallingProps';
import { motionTime } from './index';

/** Falls past its place as long as it is in view. Who wants less motion doesn't see it. */
export const Falling = ({ isFalling, style, children }: FallingProps) => {
  const [way] = useState(() => new Animated.Value(0));
  useWhileSeen(() => {
    if (!isFalling || !motionTime(FALL)) return undefined;
    const fall = Animated.timing(way, {
      toValue: 1,
      duration: FALL,
      easing: Easing.out(Easing.ease),
      isInteraction: false,
      useNativeDriver: true,
    });
    const falls = Animated.loop(fall);
    falls.start();
    // Stopping alone would leave the view half visible wherever it was. A reset also returns the
    // value to 0.
    return () => falls.reset();
  }, [isFalling, way]);
  const opacity = way.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 0] });
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [-HALF_WAY, HALF_WAY] });
  return (
    <Animated.View aria-hidden style={[style, { opacity, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
};
