import { PixelRatio } from 'react-native';

interface ImageSize {
  width: number;
  height?: number;
}

/** The address at which the picture service answers `url` in the size of the layout. */
export function getCDNImageWithDimensions(url: string, size: ImageSize): string {
  const width = PixelRatio.getPixelSizeForLayoutSize(size.width);
  const height = PixelRatio.getPixelSizeForLayoutSize(size.height ?? 0);
  if (!height) return url + encodeURI(`?resize=${width}px:*`);

  const larger = Math.max(width, height);
  return url + encodeURI(`?fit=around|${larger}px:${larger}px&crop=${width}:${height};*,*`);
}
