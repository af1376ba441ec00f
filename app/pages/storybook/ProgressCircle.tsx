import { type Ref, useImperativeHandle, useState } from 'react';
import {
  Animated,
  Easing,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import TranslateManager from '#/config/TranslateManager';
import { colors, fonts, metrics } from '#/config/theme';

export interface ProgressCircleHandle {
  /** Moves the ring from where it stands to `number` / `total`. */
  animate(): void;
}

interface ProgressCircleProps {
  /** A colour value. */
  color: string;
  number: number;
  total: number;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<ProgressCircleHandle>;
}

const SIZE = 188.5;
const CENTRE = SIZE / 2;
const FULL_RING_TIME = 2000;

export const applyMetric = (length: number): number => length * metrics.scaleCoefficient;

/** 20000 is "20,000"; nothing is "0". */
export const formatNumber = (amount?: number | string | null): string =>
  amount ? String(amount).replace(/(\d)(?=(\d{3})+(?!\d))/g, '$1,') : '0';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/** A ring that fills with a member's points. It moves only when its owner says so. */
export const ProgressCircle = ({ color, number, total, style, ref }: ProgressCircleProps) => {
  const [progress] = useState(() => new Animated.Value(0));
  useImperativeHandle(ref, () => ({
    animate: () => {
      const target = number / total;
      Animated.timing(progress, {
        toValue: target,
        duration: FULL_RING_TIME * target,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: false,
      }).start();
    },
  }));

  const follow = (outputRange: number[] | string[]) =>
    progress.interpolate({ inputRange: [0, 1], outputRange, extrapolate: 'clamp' });
  const layer = (rotation: string) => [
    StyleSheet.absoluteFill,
    { transform: [{ rotate: rotation }] },
  ];
  const side = applyMetric(SIZE);
  const box = { width: side, height: side, viewBox: `0 0 ${SIZE} ${SIZE}`, fill: 'none' };
  const centre = { cx: CENTRE, cy: CENTRE };

  return (
    <View style={[{ width: side, height: side }, style]}>
      <Svg {...box} style={StyleSheet.absoluteFill}>
        <Path d={`M${CENTRE} 0V3.78`} stroke="#E8E8E8" />
        <Circle {...centre} r={75} stroke={color} strokeWidth={14} />
      </Svg>
      <Svg {...box} style={layer('-90deg')}>
        <AnimatedCircle
          {...centre}
          r={75}
          stroke={colors.WHITE}
          strokeWidth={7}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeDasharray="480"
          strokeDashoffset={follow([475, 12])}
        />
      </Svg>
      <Animated.View
        style={[StyleSheet.absoluteFill, { transform: [{ rotate: follow(['-87deg', '266deg']) }] }]}
      >
        <Svg {...box}>
          <Circle cx={169.25} cy={CENTRE} r={1.5} fill={color} />
        </Svg>
      </Animated.View>
      <Svg {...box} style={layer('-82.5deg')}>
        <Circle {...centre} r={93.75} stroke="#E8E8E8" strokeDasharray="565" />
      </Svg>
      <View style={[StyleSheet.absoluteFill, styles.texts]}>
        <Text style={styles.number}>{formatNumber(number)}</Text>
        <Text style={styles.total}>
          {`${TranslateManager.get('NATIVE_MY_LOYALTY_POINTS_OF')} ${formatNumber(total)} ${TranslateManager.get('NATIVE_MY_LOYALTY_POINTS')}`}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  texts: { alignItems: 'center', justifyContent: 'center' },
  number: {
    fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT,
    fontSize: metrics.fontLarge,
    fontVariant: ['tabular-nums'],
    color: colors.QV_BRAND_BLUE,
  },
  total: {
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXSmall,
    color: colors.GREY,
    opacity: 0.5,
  },
});
