import { Image, type ImageURISource } from 'react-native';

import type { PictureSize } from './PictureSize';

/**
 * Loads a picture before it is drawn, and tells how large it is. The phone keeps what it has to load to measure it; its
 * own way sends no headers.
 */
export const loadPicture = ({
  uri = '',
  headers = {},
}: ImageURISource): Promise<PictureSize | undefined> =>
  new Promise((resolve) => {
    Image.getSizeWithHeaders(
      uri,
      headers,
      (width, height) => resolve({ width, height }),
      () => resolve(undefined),
    );
  });
