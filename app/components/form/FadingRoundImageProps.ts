import type { ImageSourcePropType } from 'react-native';

export interface FadingRoundImageProps {
  source: ImageSourcePropType;
  width: number;
  height: number;
  /** Colour of the border, if there is one. */
  border?: string;
}

/** How long the picture takes to appear once it has loaded, in milliseconds. */
export const FADE_DURATION_MS = 350;
