import type { Insets } from 'react-native';

/** The smallest height and width that a thumb hits. */
const MIN_TOUCH_SIZE = 44;

/** How far the area of a control of this size must reach beyond it. */
export const getHitSlop = (height: number, width = MIN_TOUCH_SIZE): Insets | undefined => {
  const vertical = Math.max(0, Math.ceil((MIN_TOUCH_SIZE - height) / 2));
  const horizontal = Math.max(0, Math.ceil((MIN_TOUCH_SIZE - width) / 2));
  if (!vertical && !horizontal) return undefined;
  return { top: vertical, bottom: vertical, left: horizontal, right: horizontal };
};
