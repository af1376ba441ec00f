/*
 * Loads an image through an element outside the page and resolves with its natural size, or
 * undefined on failure; `headers` are not used.
 */
import type { ImageURISource } from 'react-native';

import type { ImageSize } from './ImageSize';

export const preloadImage = ({ uri = '' }: ImageURISource): Promise<ImageSize | undefined> =>
  new Promise((resolve) => {
    const image = new Image();
    image.onload = () => resolve({ width: image.naturalWidth, height: image.naturalHeight });
    image.onerror = () => resolve(undefined);
    // Starts the load, so both handlers are set before it.
    image.src = uri;
  });
