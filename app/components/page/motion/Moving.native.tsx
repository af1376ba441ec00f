import { Animated } from 'react-native';

import type { MovingProps } from './MovingProps';
import { useGliding } from './useGliding';

/** Fades and moves its content up or down. */
export const Moving = ({ from, to, duration, delay, style, children }: MovingProps) => {
  const { opacity: fromOpacity, translateY: fromY = 0 } = from ?? to;
  const opacity = useGliding(to.opacity, { from: fromOpacity, duration, delay });
  const translateY = useGliding(to.translateY ?? 0, { from: fromY, duration, delay });
  return (
    <Animated.View style={[style, { opacity, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
};
