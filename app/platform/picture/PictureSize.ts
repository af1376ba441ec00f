/** Of the picture itself, whatever room it is drawn in. */
export interface PictureSize {
  width: number;
  height: number;
}
