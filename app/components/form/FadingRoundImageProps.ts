import type { ImageSourcePropType } from 'react-native';

export interface FadingRoundImageProps {
  source: ImageSourcePropType;
  width: number;
  height: number;
  border?: string;
}

export const FADE_DURATION_MS = 350;
