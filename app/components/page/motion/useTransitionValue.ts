import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type EasingFunction } from 'react-native';

import { hasNativeDriver, getAnimationDuration } from './index';

interface TransitionOptions {
  /** In milliseconds, as is `delay`. */
  duration: number;
  delay?: number;
  /** Where it begins when it is first drawn. Without it, it stands at its goal. */
  from?: number;
  easing?: EasingFunction;
  /** It moves widths, heights or places in the layout, which no native driver does. */
  affectsLayout?: boolean;
}

const easeOut = Easing.out(Easing.cubic);

/** A value that glides to its goal, and from there to each new one. */
export const useTransitionValue = (
  goal: number,
  { duration, delay = 0, from = goal, easing = easeOut, affectsLayout = false }: TransitionOptions,
): Animated.Value => {
  const [value] = useState(() => new Animated.Value(getAnimationDuration(duration) ? from : goal));
  const rest = useRef<number | undefined>(from);
  useEffect(() => {
    if (rest.current === goal) return undefined;
    rest.current = undefined;
    const movement = Animated.timing(value, {
      toValue: goal,
      duration: getAnimationDuration(duration),
      delay: getAnimationDuration(delay),
      easing,
      useNativeDriver: hasNativeDriver && !affectsLayout,
    });
    movement.start(({ finished }) => {
      if (finished) rest.current = goal;
    });
    return () => movement.stop();
  }, [value, goal, duration, delay, easing, affectsLayout]);
  return value;
};
