import { useWindowDimensions } from 'react-native';

import { getFontScale } from '#/platform/font-scale';

const MIN_WIDTH = 300;

/**
 * Returns whether the window is at least as wide as a small phone, divided by the device's font
 * scale.
 */
export const useHasEnoughWidth = (): boolean => {
  const { width } = useWindowDimensions();
  return width / getFontScale() >= MIN_WIDTH;
};
