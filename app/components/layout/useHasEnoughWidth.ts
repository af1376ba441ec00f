import { useWindowDimensions } from 'react-native';

import { getFontScale } from '#/platform/font-scale';

const MIN_WIDTH = 300;

/** Whether the window is as wide as that of a small phone, counted in letters as large as its owner reads them. */
export const useHasEnoughWidth = (): boolean => {
  const { width } = useWindowDimensions();
  return width / getFontScale() >= MIN_WIDTH;
};
