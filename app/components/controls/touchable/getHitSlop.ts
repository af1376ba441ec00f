/*
 * Works out how far touches must reach beyond an element to cover 44 points each way: a height of
 * 20 gives 12 above and below.
 */
import type { Insets } from 'react-native';

const MIN_TOUCH_SIZE = 44;

export const getHitSlop = (height: number, width = MIN_TOUCH_SIZE): Insets | undefined => {
  const vertical = Math.max(0, Math.ceil((MIN_TOUCH_SIZE - height) / 2));
  const horizontal = Math.max(0, Math.ceil((MIN_TOUCH_SIZE - width) / 2));
  if (!vertical && !horizontal) return undefined;
  return { top: vertical, bottom: vertical, left: horizontal, right: horizontal };
};
