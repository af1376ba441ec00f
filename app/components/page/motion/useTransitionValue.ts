import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type EasingFunction } from 'react-native';

import { hasNativeDriver, getAnimationDuration } from './index';

interface TransitionOptions {
  duration: number;
  delay?: number;
  from?: number;
  easing?: EasingFunction;
  /**
   * Set it if the value changes a width, height or position in the layout. The native driver cannot
   * animate these.
   */
  affectsLayout?: boolean;
}

const easeOut = Easing.out(Easing.cubic);

export const useTransitionValue = (
  goal: number,
  { duration, delay = 0, from = goal, easing = easeOut, affectsLayout = false }: TransitionOptions,
): Animated.Value => {
  const [value] = useState(() => new Animated.Value(getAnimationDuration(duration) ? from : goal));
  const restingValue = useRef<number | undefined>(from);
  useEffect(() => {
    if (restingValue.current === goal) return undefined;
    restingValue.current = undefined;
    const animation = Animated.timing(value, {
      toValue: goal,
      duration: getAnimationDuration(duration),
      delay: getAnimationDuration(delay),
      easing,
      useNativeDriver: hasNativeDriver && !affectsLayout,
    });
    animation.start(({ finished }) => {
      if (finished) restingValue.current = goal;
    });
    return () => animation.stop();
  }, [value, goal, duration, delay, easing, affectsLayout]);
  return value;
};
