/*
 * Draws a pulsing block in place of content that is still loading. The caller's `style` comes
 * after the size, radius and colour, so it can override them.
 */
import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';

import { type ColorKey, colors } from '#/config/theme';

import { Pulse } from './motion/Pulse';

interface SkeletonProps {
  width?: DimensionValue;
  height: number;
  borderRadius?: number;
  color?: ColorKey;
  style?: StyleProp<ViewStyle>;
}

export const Skeleton = ({
  width = '100%',
  height,
  borderRadius = 8,
  color = 'GREY_BLUE_DARK',
  style,
}: SkeletonProps) => (
  <Pulse style={[{ width, height, borderRadius, backgroundColor: colors[color] }, style]} />
);
