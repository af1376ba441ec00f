import { useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';

import { type ColorKey, colors, images } from '#/config/theme';

import { Moving } from '../motion/Moving';

interface Props {
  /** A web address, a key of the built-in pictures, or a picture. */
  image: string | ImageSourcePropType;
  width?: number;
  height?: number;
  border?: boolean;
  borderColor?: ColorKey;
  backgroundColor?: ColorKey;
  style?: StyleProp<ViewStyle>;
}

const FADE_TIME = 350;

const findSource = (image: Props['image']): ImageSourcePropType | undefined => {
  if (typeof image !== 'string') {
    return image;
  }
  return /^(http|ftp)/.test(image) ? { uri: image } : images[image];
};

/** A picture in a circle, faded in once it has loaded. */
export const ImageRound = ({
  image,
  width = 50,
  height = 50,
  border = false,
  borderColor = 'TRANSPARENT',
  backgroundColor = 'TRANSPARENT',
  style,
}: Props) => {
  const [isLoaded, setIsLoaded] = useState(false);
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
        <Moving to={{ opacity: isLoaded ? 1 : 0 }} duration={FADE_TIME}>
          <Image
            onLoad={() => setIsLoaded(true)}
            source={source}
            style={{
              width,
              height,
              borderRadius: width / 2,
              borderWidth: border ? 1 : 0,
              borderColor: colors[borderColor],
            }}
          />
        </Moving>
      )}
    </View>
  );
};
