/*
 * Builds the fare icons while the module loads, each as a record of width, height and SVG text for
 * a 48 by 48 frame. One helper puts a white icon on a rounded, colored tile, and the other lets
 * the icon fill the frame without a tile. An icon name that the family lacks throws during the
 * import.
 */
import { box, icon, paint, picture } from './kit.mjs';

/**
 * The 30-unit icon starts at 9, since (48 - 30) / 2 = 9 centers it on the tile.
 */
const emblem = (name, background) =>
  picture(48, 48, box(0, 0, 48, 48, background, 14), icon(name, 9, 9, 30, paint.white));
const plainIcon = (name, color) => picture(48, 48, icon(name, 0, 0, 48, color));

export const pictures = {
  BASIC_FARE_ICON: emblem('flight', '#4F6C8F'),
  CLASSIC_FARE_ICON: emblem('luggage', '#2F6DB0'),
  QV_PLUS_FARE_ICON: emblem('airline-seat-legroom-extra', '#1D4A9C'),
  ALTIVA_FARE_ICON: emblem('crown', paint.premium),
  ALTIVA_LIGHT_FARE_ICON: emblem('stars', '#8E6BBF'),
  ALTIVA_ONE_FARE_ICON: emblem('diamond', '#43246B'),
  ALTIVA_FARE_BANNER_ICON: emblem('airline-seat-recline-extra', '#A97A33'),
  ALTIVA_CROWN_FARE_ICON: plainIcon('crown', paint.white),
  ALTIVA_CROWN_FARE_ICON_WITH_COLOR: plainIcon('crown', paint.premium),
  ALTIVA_DIAMOND_WITH_COLOR: plainIcon('diamond', paint.premium),
  ALTIVA_FARE_ICON_WITH_COLOR: plainIcon('airline-seat-flat-angled', paint.premium),
  ALTIVA_ONE_FARE_ICON_WITH_COLOR: plainIcon('airline-seat-flat', paint.premium),
  ALTIVA_ONE_FARE_ICON_WITH_DIAMOND_COLOR: plainIcon('diamond', paint.gold),
  ALTIVA_WITHE_COLOR: plainIcon('diamond', paint.white),
};
