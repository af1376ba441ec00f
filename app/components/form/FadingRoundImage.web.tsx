import { useEffect, useState } from 'react';

import { getAnimationDuration } from '#/components/page/motion';
import { waitForIdle } from '#/platform/idle';

import { FADE_DURATION_MS, type FadingRoundImageProps } from './FadingRoundImageProps';

/**
 * Fetched when what it belongs to has been drawn and it comes into view: a list has hundreds of flags.
 */
export const FadingRoundImage = ({ source, width, height, border }: FadingRoundImageProps) => {
  const [isDue, setIsDue] = useState(false);
  const [isLoaded, setIsLoaded] = useState(false);
  useEffect(() => void waitForIdle().then(() => setIsDue(true)), []);
  const uri = typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  return (
    <img
      alt=""
      loading="lazy"
      src={isDue ? uri : undefined}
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
