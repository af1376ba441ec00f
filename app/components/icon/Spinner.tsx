import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, Easing } from 'react-native';

import { type ColorKey, colors } from '#/config/theme';

import { hasNativeDriver, motionTime } from '../motion';

/** The activity indicator that stands where a glyph will be. */
export const Spinner = ({ color }: { color: ColorKey }) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: 1,
      duration: motionTime(300),
      easing: Easing.in(Easing.ease),
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [opacity]);

  return (
    <Animated.View style={{ opacity }}>
      <ActivityIndicator color={colors[color]} />
    </Animated.View>
  );
};
