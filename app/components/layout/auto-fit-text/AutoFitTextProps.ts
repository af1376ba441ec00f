import type { StyleProp, TextStyle } from 'react-native';

export interface AutoFitTextProps {
  children: string;
  /** What the text has to fit into, in points or as a share such as "100%". */
  width: TextStyle['width'];
  /** The size of a text that fits. */
  defaultFontSize: number;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
}

/** The smallest share of its size that a text is still read at. */
export const MIN_FONT_SCALE = 0.5;
