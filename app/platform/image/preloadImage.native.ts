import { Image, type ImageURISource } from 'react-native';

import type { ImageSize } from './ImageSize';

/**
 * Resolves with the size of the image, or with undefined if it cannot be loaded. Measuring an image
 * also caches it, and unlike `Image.prefetch` it sends the headers.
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
