// The emblem of each fare family, on its colour and alone.
import { box, icon, paint, picture } from './kit.mjs';

const emblem = (name, ground) =>
  picture(48, 48, box(0, 0, 48, 48, ground, 14), icon(name, 9, 9, 30, paint.white));
const alone = (name, color) => picture(48, 48, icon(name, 0, 0, 48, color));

export const pictures = {
  BASIC_FARE_ICON: emblem('flight', '#4F6C8F'),
  CLASSIC_FARE_ICON: emblem('luggage', '#2F6DB0'),
  QV_PLUS_FARE_ICON: emblem('airline-seat-legroom-extra', '#1D4A9C'),
  ALTIVA_FARE_ICON: emblem('crown', paint.premium),
  ALTIVA_LIGHT_FARE_ICON: emblem('stars', '#8E6BBF'),
  ALTIVA_ONE_FARE_ICON: emblem('diamond', '#43246B'),
  ALTIVA_FARE_BANNER_ICON: emblem('airline-seat-recline-extra', '#A97A33'),
  ALTIVA_CROWN_FARE_ICON: alone('crown', paint.white),
  ALTIVA_CROWN_FARE_ICON_WITH_COLOR: alone('crown', paint.premium),
  ALTIVA_DIAMOND_WITH_COLOR: alone('diamond', paint.premium),
  ALTIVA_FARE_ICON_WITH_COLOR: alone('airline-seat-flat-angled', paint.premium),
  ALTIVA_ONE_FARE_ICON_WITH_COLOR: alone('airline-seat-flat', paint.premium),
  ALTIVA_ONE_FARE_ICON_WITH_DIAMOND_COLOR: alone('diamond', paint.gold),
  ALTIVA_WITHE_COLOR: alone('diamond', paint.white),
};
