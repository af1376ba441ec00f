import { useEffect } from 'react';
import {
  Animated,
  type DimensionValue,
  Easing,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { type ColorKey, colors } from '#/config/theme';

import { hasNativeDriver, motionTime } from '../motion';

export interface SkeletonProps {
  width?: DimensionValue;
  height: number;
  borderRadius?: number;
  color?: ColorKey;
  style?: StyleProp<ViewStyle>;
}

const BEAT = 800;

/** All shapes on a screen beat together. */
const beat = new Animated.Value(1);
let shapes = 0;
let beating: Animated.CompositeAnimation | undefined;

const fadeTo = (toValue: number) =>
  Animated.timing(beat, {
    toValue,
    duration: BEAT,
    easing: Easing.inOut(Easing.ease),
    useNativeDriver: hasNativeDriver,
    isInteraction: false,
  });

const joinBeat = () => {
  shapes += 1;
  if (shapes === 1 && motionTime(BEAT)) {
    beating = Animated.loop(Animated.sequence([fadeTo(0.5), fadeTo(1)]));
    beating.start();
  }
  return () => {
    shapes -= 1;
    if (shapes === 0) beating?.stop();
  };
};

/** The shape of something that is still coming. */
const Skeleton = ({
  width = '100%',
  height,
  borderRadius = 8,
  color = 'GREY_BLUE_DARK',
  style,
}: SkeletonProps) => {
  useEffect(joinBeat, []);
  return (
    <Animated.View
      aria-hidden
      style={[
        { width, height, borderRadius, backgroundColor: colors[color], opacity: beat },
        style,
      ]}
    />
  );
};

export default Skeleton;
