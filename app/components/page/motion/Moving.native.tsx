import { Animated } from 'react-native';

import type { MovingProps } from './MovingProps';
import { useGliding } from './useGliding';

/** Fades its content, moves it up or down, and lets it grow. */
export const Moving = ({ from, to, duration, delay, style, children }: MovingProps) => {
  const { opacity: fromOpacity, translateY: fromY = 0, scale: fromScale = 1 } = from ?? to;
  const opacity = useGliding(to.opacity, { from: fromOpacity, duration, delay });
  const translateY = useGliding(to.translateY ?? 0, { from: fromY, duration, delay });
  const scale = useGliding(to.scale ?? 1, { from: fromScale, duration, delay });
  return (
    <Animated.View style={[style, { opacity, transform: [{ translateY }, { scale }] }]}>
      {children}
    </Animated.View>
  );
};
