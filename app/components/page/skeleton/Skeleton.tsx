import { Animated, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

import { type ColorKey, colors } from '#/config/theme';

import { useBeat } from '../motion/useBeat';

export interface SkeletonProps {
  width?: DimensionValue;
  height: number;
  borderRadius?: number;
  color?: ColorKey;
  style?: StyleProp<ViewStyle>;
}

/** The shape of something that is still coming. */
const Skeleton = ({
  width = '100%',
  height,
  borderRadius = 8,
  color = 'GREY_BLUE_DARK',
  style,
}: SkeletonProps) => {
  const opacity = useBeat();
  return (
    <Animated.View
      aria-hidden
      style={[{ width, height, borderRadius, backgroundColor: colors[color], opacity }, style]}
    />
  );
};

export default Skeleton;
