import type { ImageSourcePropType } from 'react-native';

export interface FadingRoundImageProps {
  source: ImageSourcePropType;
  width: number;
  height: number;
  /** A color value. Without it there is no border. */
  border?: string;
}

export const FADE_DURATION_MS = 350;
