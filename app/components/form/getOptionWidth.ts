import type { DimensionValue } from 'react-native';

/**
 * Returns the width of one of several options of equal width. At most three share a row, with space
 * for the gaps.
 */
export const getOptionWidth = (optionCount: number): DimensionValue =>
  `${90 / Math.min(optionCount, 3)}%`;
