import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

import { hasNativeDriver, motionTime } from '#/components/motion';

interface Props {
  isShown: boolean;
  /** Milliseconds before it comes, how long that lasts, and how long its leaving lasts. */
  delay: number;
  duration: number;
  leaveDuration: number;
  /** Where it comes from and, with `leavesTo`, where it goes, in points below its place. */
  comesFrom: number;
  leavesTo: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A block that fades in towards its place, and away from it. */
export const Appearing = ({
  isShown,
  delay,
  duration,
  leaveDuration,
  comesFrom,
  leavesTo,
  style,
  children,
}: Props) => {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const movement = Animated.timing(progress, {
      toValue: isShown ? 1 : 2,
      delay: isShown ? motionTime(delay) : 0,
      duration: motionTime(isShown ? duration : leaveDuration),
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    });
    movement.start();
    return () => movement.stop();
  }, [isShown, progress, delay, duration, leaveDuration]);

  const opacity = progress.interpolate({ inputRange: [0, 1, 2], outputRange: [0, 1, 0] });
  const translateY = progress.interpolate({
    inputRange: [0, 1, 2],
    outputRange: [comesFrom, 0, leavesTo],
  });
  return (
    <Animated.View style={[style, { opacity, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
};
