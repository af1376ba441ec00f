/*
 * Shows an image at its own size, and shrinks it in proportion where its container is narrower.
 */
import { Image, type ImageProps, type ImageSourcePropType, StyleSheet } from 'react-native';

/** In browsers, the source of a bundled image contains its size. On phones it is only a number. */
const getImageSize = (source: ImageSourcePropType) =>
  typeof source === 'number' ? Image.resolveAssetSource(source) : (source as Partial<ImageSize>);

interface ImageSize {
  width: number;
  height: number;
}

type FittedImageProps = Pick<
  ImageProps,
  'resizeMode' | 'style' | 'accessibilityLabel' | 'onLoad'
> & { source: ImageSourcePropType };

export const FittedImage = ({
  source,
  resizeMode = 'contain',
  style,
  ...others
}: FittedImageProps) => {
  const { width, height } = getImageSize(source);
  // An image of 600 by 300 has the ratio 2, so in a container 400 wide it becomes 400 by 200. If
  // the size is unknown, as with a plain `uri`, it has to come from `style`.
  const aspectRatio = width && height ? width / height : undefined;
  return (
    <Image
      {...others}
      source={source}
      resizeMode={resizeMode}
      style={[styles.image, aspectRatio ? { width, height: 'auto', aspectRatio } : null, style]}
    />
  );
};

const styles = StyleSheet.create({ image: { maxWidth: '100%' } });
