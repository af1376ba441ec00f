/*
 * Renders the image component that it is given, with `width` and `height` turned into styles. They
 * follow `style` and so override it; an undefined one adds nothing, but 0 counts as a size.
 */
import type { ComponentType } from 'react';
import type { ImageProps, ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

interface CustomHeaderImageProps extends Omit<ImageProps, 'source' | 'style'> {
  baseComponent: ComponentType<ImageProps>;
  source?: ImageSourcePropType | { uri: string; isStatic?: boolean };
  style?: StyleProp<ImageStyle>;
  width?: number;
  height?: number;
}

export const CustomHeaderImage = ({
  baseComponent: ImageComponent,
  source,
  style,
  width,
  height,
  ...others
}: CustomHeaderImageProps) => (
  <ImageComponent
    {...others}
    source={source}
    style={[style, width !== undefined && { width }, height !== undefined && { height }]}
  />
);
