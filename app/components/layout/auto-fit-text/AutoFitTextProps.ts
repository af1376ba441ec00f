/*
 * Props and lower limit shared by the phone and browser versions of the text.
 */
import type { StyleProp, TextStyle } from 'react-native';

export interface AutoFitTextProps {
  children: string;
  width: TextStyle['width'];
  defaultFontSize: number;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
}

/**
 * A font size of 32 shrinks to 16 at the least.
 */
export const MIN_FONT_SCALE = 0.5;
