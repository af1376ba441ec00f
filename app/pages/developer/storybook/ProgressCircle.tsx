/*
 * Draws a round gauge from stacked SVG layers and animates it on request. The parent holds a ref
 * and calls `animate`, which moves one shared progress value from 0 towards `number / total`. Both
 * the white arc and the small dot are interpolated from that value, so they travel together. The
 * figures in the middle come straight from the props and don't count up.
 */
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Line } from 'react-native-svg';

import { Text, useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';

import { formatNumber } from './formatNumber';

export interface ProgressCircleHandle {
  animate(): void;
}

interface Props {
  ref?: Ref<ProgressCircleHandle>;
  color: string;
  number: number;
  total: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Side of the SVG's coordinate system. Radii and positions below are in these units, and the
 * viewBox scales them to the rendered size.
 */
const SIZE = 188.5;
const CENTER = SIZE / 2;
const FULL_DURATION_MS = 2000;

export const applyMetric = (size: number): number => size * metrics.scaleCoefficient;

/**
 * Lets the SVG circle take animated props such as `strokeDashoffset`. Created once at module
 * level, since a new component type per render would remount it.
 */
const AnimatedCircle = Animated.createAnimatedComponent(Circle);

interface LayerProps {
  rotate: string | Animated.AnimatedInterpolation<string>;
  children: ReactNode;
}

/**
 * Fills the parent square and turns around its centre, which is also the viewBox centre, so
 * rotation leaves the rings concentric.
 */
const Layer = ({ rotate, children }: LayerProps) => (
  <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ rotate }] }]}>
    <Svg viewBox={`0 0 ${SIZE} ${SIZE}`} width="100%" height="100%">
      {children}
    </Svg>
  </Animated.View>
);

const ProgressCircle = ({ ref, color, number, total, style }: Props) => {
  const t = useTranslations();
  const [progress] = useState(() => new Animated.Value(0));
  // With no dependency list the handle is rebuilt on each render, so `animate` reads the current
  // props. Duration scales with the share: 20000 of 50000 gives a target of 0.4 and 800 ms. The
  // native driver stays off because it can't animate `strokeDashoffset`.
  useImperativeHandle(ref, () => ({
    animate: () =>
      Animated.timing(progress, {
        toValue: number / total,
        duration: (FULL_DURATION_MS * number) / total,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: false,
      }).start(),
  }));

  // Clamping holds the end positions if progress passes 1. At 0.4 the dash offset is 289.8,
  // leaving about 190 of the ring's 471 units drawn, while the dot's layer stands at 54.2 degrees,
  // just behind the arc's tip.
  const interpolate = (outputRange: number[] | string[]) =>
    progress.interpolate({ inputRange: [0, 1], outputRange, extrapolate: 'clamp' });
  // Later layers paint over earlier ones: the white arc, 7 wide, runs inside the coloured ring, 14
  // wide. The outer circle is about 589 units round, so its 565 dash leaves a gap, which the -82.5
  // degree turn centres at the top around the short tick.
  return (
    <View style={[styles.square, style]}>
      <Layer rotate="0deg">
        <Line x1={CENTER} y1={0} x2={CENTER} y2={3.78} stroke="#E8E8E8" />
        <Circle cx={CENTER} cy={CENTER} r={75} stroke={color} strokeWidth={14} fill="none" />
      </Layer>
      <Layer rotate="-90deg">
        <AnimatedCircle
          cx={CENTER}
          cy={CENTER}
          r={75}
          fill="none"
          stroke="#FFFFFF"
          strokeWidth={7}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeDasharray={480}
          strokeDashoffset={interpolate([475, 12])}
        />
      </Layer>
      <Layer rotate={interpolate(['-87deg', '266deg'])}>
        <Circle cx={169.25} cy={CENTER} r={1.5} fill={color} />
      </Layer>
      <Layer rotate="-82.5deg">
        <Circle
          cx={CENTER}
          cy={CENTER}
          r={93.75}
          stroke="#e8e8e8"
          strokeDasharray={565}
          fill="none"
        />
      </Layer>
      <Text variant="heading">{formatNumber(number)}</Text>
      <Text tone="secondary">
        {t('NATIVE_MY_LOYALTY_POINTS_OF')} {formatNumber(total)} {t('NATIVE_MY_LOYALTY_POINTS')}
      </Text>
    </View>
  );
};

export default ProgressCircle;

const styles = StyleSheet.create({
  square: {
    width: applyMetric(SIZE),
    height: applyMetric(SIZE),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
