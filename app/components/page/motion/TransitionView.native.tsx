import { Animated } from 'react-native';

import type { TransitionViewProps } from './TransitionViewProps';
import { useTransitionValue } from './useTransitionValue';

export const TransitionView = ({
  from,
  to,
  duration,
  delay,
  style,
  children,
}: TransitionViewProps) => {
  const { opacity: fromOpacity, translateY: fromY = 0, scale: fromScale = 1 } = from ?? to;
  const opacity = useTransitionValue(to.opacity, { from: fromOpacity, duration, delay });
  const translateY = useTransitionValue(to.translateY ?? 0, { from: fromY, duration, delay });
  const scale = useTransitionValue(to.scale ?? 1, { from: fromScale, duration, delay });
  return (
    <Animated.View style={[style, { opacity, transform: [{ translateY }, { scale }] }]}>
      {children}
    </Animated.View>
  );
};
