import { useState } from 'react';
import { Image } from 'react-native';

import { Moving } from '#/components/page/motion/Moving';
import { FADE_TIME, type RoundPictureProps } from './RoundPictureProps';

export const RoundPicture = ({ source, width, height, border }: RoundPictureProps) => {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <Moving to={{ opacity: isLoaded ? 1 : 0 }} duration={FADE_TIME}>
      <Image
        onLoad={() => setIsLoaded(true)}
        source={source}
        style={{
          width,
          height,
          borderRadius: width / 2,
          borderWidth: border ? 1 : 0,
          borderColor: border,
        }}
      />
    </Moving>
  );
};
