/*
 * Shares 90% of the width among at most three options: two get 45% each, five get 30%.
 */
import type { DimensionValue } from 'react-native';

export const getOptionWidth = (optionCount: number): DimensionValue =>
  `${90 / Math.min(optionCount, 3)}%`;
