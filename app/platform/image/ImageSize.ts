/** Of the picture itself, whatever room it is drawn in. */
export interface ImageSize {
  width: number;
  height: number;
}
