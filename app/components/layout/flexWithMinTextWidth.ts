import { Platform } from 'react-native';

import { scaleWithFont } from '#/config/theme';

const LONG_WORD_WIDTH = 100;

/**
 * Style for text in a wrapping row. What is beside the text moves below it when there is no space
 * for a whole word, as with a large font scale.
 */
export const flexWithMinTextWidth = {
  flex: 1,
  minWidth: Platform.OS === 'web' ? 'auto' : scaleWithFont(LONG_WORD_WIDTH),
} as const;
