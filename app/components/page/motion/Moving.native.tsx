import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { motionTime } from './index';
import type { MovingProps } from './MovingProps';

/** Fades and moves its content up or down. */
export const Moving = ({ from, to, duration, delay = 0, style, children }: MovingProps) => {
  const begin = from ?? to;
  const [opacity] = useState(() => new Animated.Value(begin.opacity));
  const [translateY] = useState(() => new Animated.Value(begin.translateY ?? 0));
  const end = to.translateY ?? 0;
  useEffect(() => {
    const manner = {
      delay: motionTime(delay),
      duration: motionTime(duration),
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    };
    const movement = Animated.parallel([
      Animated.timing(opacity, { toValue: to.opacity, ...manner }),
      Animated.timing(translateY, { toValue: end, ...manner }),
    ]);
    movement.start();
    return () => movement.stop();
  }, [opacity, translateY, to.opacity, end, duration, delay]);
  return (
    <Animated.View style={[style, { opacity, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
};
