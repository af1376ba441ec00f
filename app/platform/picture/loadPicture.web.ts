import type { ImageURISource } from 'react-native';

import type { PictureSize } from './PictureSize';

/** Loads a picture before it is drawn, and tells how large it is. */
export const loadPicture = ({ uri = '' }: ImageURISource): Promise<PictureSize | undefined> =>
  new Promise((resolve) => {
    const picture = new Image();
    picture.onload = () => resolve({ width: picture.naturalWidth, height: picture.naturalHeight });
    picture.onerror = () => resolve(undefined);
    picture.src = uri;
  });
