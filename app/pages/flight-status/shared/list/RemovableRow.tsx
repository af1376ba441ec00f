import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { hasNativeDriver, getAnimationDuration } from '#/components/page/motion';

export const REMOVE_DURATION_MS = 500;
const ENTER_OFFSET = 400;

interface Props {
  isRemoving: boolean;
  isAfterRemoved: boolean;
  children: ReactNode;
}

export const RemovableRow = ({ isRemoving, isAfterRemoved, children }: Props) => {
  const [presence] = useState(() => new Animated.Value(1));
  const [translateY] = useState(() => new Animated.Value(0));
  const move = (value: Animated.Value, toValue: number) =>
    Animated.timing(value, {
      toValue,
      duration: getAnimationDuration(REMOVE_DURATION_MS),
      easing: Easing.out(Easing.ease),
      useNativeDriver: hasNativeDriver,
    }).start();
  useEffect(() => {
    move(presence, isRemoving ? 0 : 1);
  }, [isRemoving, presence]);
  useLayoutEffect(() => {
    if (!isAfterRemoved) return undefined;
    return () => {
      translateY.setValue(ENTER_OFFSET);
      move(translateY, 0);
    };
  }, [isAfterRemoved, translateY]);

  const translateX = presence.interpolate({ inputRange: [0, 1], outputRange: [200, 0] });
  return (
    <Animated.View style={{ opacity: presence, transform: [{ translateX }, { translateY }] }}>
      {children}
    </Animated.View>
  );
};
