import { useEffect, useState } from 'react';

import { getAnimationDuration } from '#/components/page/motion';
import { waitForIdle } from '#/platform/idle';

import { FADE_DURATION_MS, type FadingRoundImageProps } from './FadingRoundImageProps';

/**
 * Loads the image once the app is idle and the image is near the visible area, because a list can
 * have hundreds of flags.
 */
export const FadingRoundImage = ({ source, width, height, border }: FadingRoundImageProps) => {
  const [canLoad, setCanLoad] = useState(false);
  const [isLoaded, setIsLoaded] = useState(false);
  useEffect(() => void waitForIdle().then(() => setCanLoad(true)), []);
  const uri = typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  return (
    <img
      alt=""
      loading="lazy"
      src={canLoad ? uri : undefined}
      onLoad={() => setIsLoaded(true)}
      style={{
        boxSizing: 'border-box',
        display: 'block',
        width,
        height,
        objectFit: 'cover',
        borderRadius: width / 2,
        border: border && `1px solid ${border}`,
        opacity: isLoaded ? 1 : 0,
        transition: `opacity ${getAnimationDuration(FADE_DURATION_MS)}ms`,
      }}
    />
  );
};
