/*
 * Adds resizing parameters to an image address, with layout sizes converted to the device's
 * physical pixels. The address must not have a query yet, because a question mark is appended.
 */
import { PixelRatio } from 'react-native';

interface ImageSize {
  width: number;
  height?: number;
}

export function getCDNImageWithDimensions(url: string, size: ImageSize): string {
  const width = PixelRatio.getPixelSizeForLayoutSize(size.width);
  const height = PixelRatio.getPixelSizeForLayoutSize(size.height ?? 0);
  // A missing or zero height leaves the height free: width 100 at pixel ratio 2 asks for
  // `200px:*`.
  if (!height) return url + encodeURI(`?resize=${width}px:*`);

  // A square of the longer side is covered first and then cropped: 200 by 100 pixels fits around
  // 200 by 200.
  const longSide = Math.max(width, height);
  return url + encodeURI(`?fit=around|${longSide}px:${longSide}px&crop=${width}:${height};*,*`);
}
