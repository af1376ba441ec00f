import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { hasNativeDriver, motionTime } from '#/components/page/motion';

export const LEAVE_TIME = 500;
const BELOW = 400;

interface Props {
  isLeaving: boolean;
  /** The row before it is leaving, and this one takes its place. */
  isNext: boolean;
  children: ReactNode;
}

/**
 * A row that fades out to the right when it is taken off its list, and comes back where that has failed. Then the next one
 * slides in from below.
 */
export const LeavingRow = ({ isLeaving, isNext, children }: Props) => {
  const [presence] = useState(() => new Animated.Value(1));
  const [translateY] = useState(() => new Animated.Value(0));
  const move = (value: Animated.Value, toValue: number) =>
    Animated.timing(value, {
      toValue,
      duration: motionTime(LEAVE_TIME),
      easing: Easing.out(Easing.ease),
      useNativeDriver: hasNativeDriver,
    }).start();
  useEffect(() => {
    move(presence, isLeaving ? 0 : 1);
  }, [isLeaving, presence]);
  useLayoutEffect(() => {
    if (!isNext) return undefined;
    return () => {
      translateY.setValue(BELOW);
      move(translateY, 0);
    };
  }, [isNext, translateY]);

  const translateX = presence.interpolate({ inputRange: [0, 1], outputRange: [200, 0] });
  return (
    <Animated.View style={{ opacity: presence, transform: [{ translateX }, { translateY }] }}>
      {children}
    </Animated.View>
  );
};
