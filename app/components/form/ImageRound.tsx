import { type ImageSourcePropType, type StyleProp, View, type ViewStyle } from 'react-native';

import { type ColorKey, colors } from '#/config/theme';
import { findImage } from '#/config/theme/images';
import { getContentImageSource } from '#/services/content/imageUrls';

import { FadingRoundImage } from './FadingRoundImage';

interface Props {
  /** A URL, a key of the built-in images, or an image source. */
  image: string | ImageSourcePropType;
  width?: number;
  height?: number;
  border?: boolean;
  borderColor?: ColorKey;
  backgroundColor?: ColorKey;
  style?: StyleProp<ViewStyle>;
}

const findSource = (image: Props['image']): ImageSourcePropType | undefined => {
  if (typeof image !== 'string') {
    return image;
  }
  return /^(http|ftp)/.test(image) ? getContentImageSource(image) : findImage(image);
};

export const ImageRound = ({
  image,
  width = 50,
  height = 50,
  border = false,
  borderColor = 'TRANSPARENT',
  backgroundColor = 'TRANSPARENT',
  style,
}: Props) => {
  const source = findSource(image);
  return (
    <View
      style={[
        {
          width,
          height,
          borderRadius: 500,
          overflow: 'hidden',
          backgroundColor: colors[backgroundColor],
        },
        style,
      ]}
    >
      {source !== undefined && (
        <FadingRoundImage
          {...{ source, width, height }}
          border={border ? colors[borderColor] : undefined}
        />
      )}
    </View>
  );
};
