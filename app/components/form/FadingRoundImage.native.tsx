import { useState } from 'react';
import { Image } from 'react-native';

import { TransitionView } from '#/components/page/motion/TransitionView';
import { FADE_DURATION_MS, type FadingRoundImageProps } from './FadingRoundImageProps';

export const FadingRoundImage = ({ source, width, height, border }: FadingRoundImageProps) => {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <TransitionView to={{ opacity: isLoaded ? 1 : 0 }} duration={FADE_DURATION_MS}>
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
    </TransitionView>
  );
};
