import { useWindowDimensions } from 'react-native';

import { getLetterScale } from '#/platform/letters';

const NARROW = 300;

/** Whether the window is as wide as that of a small phone, counted in letters as large as its owner reads them. */
export const useHasRoom = (): boolean => {
  const { width } = useWindowDimensions();
  return width / getLetterScale() >= NARROW;
};
