import { useState } from 'react';

import { FADE_TIME, type RoundPictureProps } from './RoundPictureProps';

/**
 * A plain picture, fetched when it comes into view. React Native's measures itself each time the page
 * changes, which a list of flags feels.
 */
export const RoundPicture = ({ source, width, height, border }: RoundPictureProps) => {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <img
      alt=""
      loading="lazy"
      src={typeof source === 'object' && 'uri' in source ? source.uri : undefined}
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
        transition: `opacity ${FADE_TIME}ms`,
      }}
    />
  );
};
