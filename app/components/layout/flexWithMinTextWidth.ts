import { Platform } from 'react-native';

import { scaleWithFont } from '#/config/theme';

/** So wide are the longest words of a short text. */
const LONG_WORD = 100;

/**
 * For words in a row that wraps. What stands beside them goes below once they have no room for a whole word, as in
 * large letters.
 */
export const flexWithMinTextWidth = {
  flex: 1,
  // Browsers measure the words.
  minWidth: Platform.OS === 'web' ? 'auto' : scaleWithFont(LONG_WORD),
} as const;
