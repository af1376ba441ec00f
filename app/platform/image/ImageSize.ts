/**
 * What both implementations of `preloadImage` resolve with after a successful load.
 */
export interface ImageSize {
  width: number;
  height: number;
}
