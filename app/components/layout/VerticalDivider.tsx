import { memo } from 'react';
import { View } from 'react-native';

import { colors, metrics } from '#/config/theme';

interface VerticalDividerProps {
  height?: number;
  width?: number;
  /** A colour value, not a key. */
  color?: string;
}

/** A thin line between two things in a row. */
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
