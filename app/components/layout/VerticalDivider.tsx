/*
 * Draws a thin vertical line, centered across its parent's layout direction. Both sizes pass
 * through `metrics.scale` here, so callers give unscaled numbers.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { colors, metrics } from '#/config/theme';

interface VerticalDividerProps {
  height?: number;
  width?: number;
  /** A CSS color, not a `ColorKey`. */
  color?: string;
}

const VerticalDividerView = ({
  height = 15,
  width = 1,
  color = colors.GREY_MEDIUM,
}: VerticalDividerProps) => (
  <View
    style={{
      alignSelf: 'center',
      width: metrics.scale(width),
      height: metrics.scale(height),
      backgroundColor: color,
    }}
  />
);

export const VerticalDivider = memo(VerticalDividerView);
