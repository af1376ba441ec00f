import type { DimensionValue } from 'react-native';

/** Gives options side by side one width, three in a row at the most, with room for the gaps. */
export const getOptionWidth = (optionCount: number): DimensionValue =>
  `${90 / Math.min(optionCount, 3)}%`;
