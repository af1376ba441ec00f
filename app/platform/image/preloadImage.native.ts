import { Image, type ImageURISource } from 'react-native';

import type { ImageSize } from './ImageSize';

/**
 * Loads a picture before it is drawn, and tells how large it is. The phone keeps what it has to load to measure it; its
 * own way sends no headers.
 */
export const preloadImage = ({
  uri = '',
  headers = {},
}: ImageURISource): Promise<ImageSize | undefined> =>
  new Promise((resolve) => {
    Image.getSizeWithHeaders(
      uri,
      headers,
      (width, height) => resolve({ width, height }),
      () => resolve(undefined),
    );
  });
