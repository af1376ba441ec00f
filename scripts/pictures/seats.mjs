// Seats by section and cabin, as the seat maps and the upgrade offers show them.
import { at, box, circle, icon, paint, path, picture, stroke } from './kit.mjs';
import { cabinSeat } from './scenes.mjs';

const seat = (color, shade, ground, ...more) =>
  picture(140, 140, circle(70, 70, 68, ground), cabinSeat(24, 14, 0.98, color, shade), ...more);

const corner = (name, color) => circle(112, 112, 22, paint.white) + icon(name, 94, 94, 36, color);

/** Two seats with a blocked place between them, from the front. */
const blockedPlace = (width, height) => {
  const front = (x, color) =>
    at(
      x,
      0,
      1,
      box(0, 14, 34, 44, color, 9),
      box(6, 6, 22, 12, color, 5),
      box(-3, 46, 40, 16, color, 7),
    );
  return picture(
    width,
    height,
    at(
      0,
      (height - 70) / 2,
      1,
      front(10, paint.premium),
      front(92, paint.premium),
      front(51, '#D9C9EA'),
    ),
    icon('block', width / 2 - 12, height / 2 - 12, 24, paint.premium),
  );
};

const suite = (color, shade, ground) =>
  picture(
    260,
    170,
    box(0, 0, 260, 170, ground, 16),
    path('M18 150V52a18 18 0 0 1 18-18h40v116Z', shade),
    at(64, 22, 1.15, cabinSeat(0, 0, 1, color, shade, { isBed: true })),
    box(206, 46, 34, 24, paint.ink, 4),
    stroke('M223 70V98', paint.ink, 3),
  );

export const pictures = {
  SEAT: seat('#5B6779', '#3A4557', '#E9EDF3'),
  SEAT_COACH: seat(paint.ink, '#2F4A78', '#E8EEF5'),
  SEAT_QV_PLUS: seat(
    paint.sky,
    '#084F8F',
    paint.ice,
    corner('airline-seat-legroom-extra', paint.sky),
  ),
  SEAT_EXIT_ROW: seat('#0D7377', '#07494C', '#E0F1F1', corner('exit-to-app', '#0D7377')),
  SEAT_PREFERRED: seat(paint.good, '#0B4E30', '#E2F3EA', corner('star', paint.good)),
  SEAT_FIRST_CLASS: seat(paint.premium, '#43246B', paint.lilac, corner('crown', paint.gold)),
  SEAT_PROMPT_WITHOUT_SEAT: seat('#9AA5B5', '#6A7688', '#E9EDF3', corner('help', paint.sky)),
  SEAT_PROMPT_WITH_COST: seat(paint.sky, '#084F8F', paint.ice, corner('payments', paint.good)),
  ALTIVA_LIGHT_BLOCKED_SEAT: blockedPlace(136, 90),
  ALTIVA_LIGHT_BLOCKED_SEAT_ICON: picture(
    48,
    48,
    circle(24, 24, 23, paint.lilac),
    stroke('M15 15 33 33M33 15 15 33', '#B79BD6', 3.5),
  ),
  ALTIVA_LIGHT_UPGRADE_SEAT: seat('#C99B54', '#8A5D1E', '#FBF4E9'),
  ALTIVA_LIGHT_MIXED_UPGRADE_SEAT: seat(
    paint.premium,
    '#C99B54',
    '#F7F1FB',
    corner('stars', paint.gold),
  ),
  ALTIVA_SEAT_AIRCRAFT_787_800: suite('#F1EAF8', '#B79BD6', '#4C2C7D'),
  ALTIVA_SEAT_AIRCRAFT_787_900: suite('#ECEFFA', '#A9B4E6', '#24346F'),
};
