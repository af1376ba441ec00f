import type { ColorKey } from '#/config/theme';

export const travelerColorList: readonly ColorKey[] = [
  'QV_BRAND_BLUE',
  'QV_MEDIUM_BLUE',
  'QV_LIGHT_BLUE',
  'QV_PURPLE',
  'QV_ORANGE',
  'QV_YELLOW_DARK',
  'QV_GREEN',
  'FARE_ALTIVA_PURPLE',
];

export const getTravelerColor = (index: number) =>
  travelerColorList[index % travelerColorList.length]!;
