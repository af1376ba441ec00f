import type { ImageURISource } from 'react-native';

import type { ImageSize } from './ImageSize';

/** Loads a picture before it is drawn, and tells how large it is. */
export const preloadImage = ({ uri = '' }: ImageURISource): Promise<ImageSize | undefined> =>
  new Promise((resolve) => {
    const picture = new Image();
    picture.onload = () => resolve({ width: picture.naturalWidth, height: picture.naturalHeight });
    picture.onerror = () => resolve(undefined);
    picture.src = uri;
  });
