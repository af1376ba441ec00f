import type { ColorKey } from '#/config/theme';

/** The colour of each traveller of a booking, by their place in the cart. */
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

/** The colour of a traveller's seat, by the place among those who choose. */
export const getTravelerColor = (index: number) =>
  travelerColorList[index % travelerColorList.length]!;
