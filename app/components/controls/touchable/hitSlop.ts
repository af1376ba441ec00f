import type { Insets } from 'react-native';

/** The smallest height and width that a thumb hits. */
const THUMB = 44;

/** How far the area of a control of this size must reach beyond it. */
export const slopFor = (height: number, width = THUMB): Insets | undefined => {
  const vertical = Math.max(0, Math.ceil((THUMB - height) / 2));
  const horizontal = Math.max(0, Math.ceil((THUMB - width) / 2));
  if (!vertical && !horizontal) return undefined;
  return { top: vertical, bottom: vertical, left: horizontal, right: horizontal };
};
