import type { ComponentType } from 'react';
import type { ImageProps, ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

interface CustomHeaderImageProps extends Omit<ImageProps, 'source' | 'style'> {
  /** The component that draws the picture. */
  baseComponent: ComponentType<ImageProps>;
  source?: ImageSourcePropType | { uri: string; isStatic?: boolean };
  style?: StyleProp<ImageStyle>;
  width?: number;
  height?: number;
}

/** A picture drawn by a component of the user's choice, in a size given beside its style. */
export const CustomHeaderImage = ({
  baseComponent: Picture,
  source,
  style,
  width,
  height,
  ...others
}: CustomHeaderImageProps) => (
  <Picture
    {...others}
    source={source}
    style={[style, width !== undefined && { width }, height !== undefined && { height }]}
  />
);
