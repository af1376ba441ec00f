import type { ImageSourcePropType } from 'react-native';

export interface RoundPictureProps {
  source: ImageSourcePropType;
  width: number;
  height: number;
  /** Colour of the border, if there is one. */
  border?: string;
}

/** How long the picture takes to appear once it has loaded, in milliseconds. */
export const FADE_TIME = 350;
