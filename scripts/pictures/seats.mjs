// Seats by section and cabin, for seat maps and upgrade offers.
import { place, box, circle, icon, paint, path, picture, stroke } from './kit.mjs';

/**
 * Drawn in a space about 300 wide and 540 high, from the back of the seat to the front: the shell,
 * the cushion, the headrest, and then the seat and the armrests, which cover the parts behind
 * them. The armrests reach from -4 to 304, so they stand out evenly on both sides.
 */
const frontSeat = (x, y, scale, color, shade, light) =>
  place(
    x,
    y,
    scale,
    path('M34 470V130C34 52 76 14 150 14s116 38 116 116v340z', shade),
    path('M50 470V136c0-66 36-104 100-104s100 38 100 104v334z', color),
    stroke('M96 270h108M96 336h108', shade, 7, 'stroke-opacity=".5"'),
    path('M58 98q0-36 30-36h124q30 0 30 36v42q0 34-30 34H88q-30 0-30-34z', shade),
    box(78, 56, 144, 112, light, 26),
    path('M96 56h108v64q0 14-14 14h-80q-14 0-14-14z', '#FFFFFF', 'fill-opacity=".75"'),
    box(40, 410, 220, 92, color, 36),
    path('M40 474h220v26q0 30-30 30H70q-30 0-30-30z', shade),
    ...[-4, 250].flatMap((arm) => [
      box(arm, 350, 54, 190, shade, 24),
      box(arm, 350, 54, 34, light, 17),
    ]),
  );

/**
 * At a scale of 0.188 the seat is about 56 wide, so starting at 42 centers it on the disc at 70.
 * The background also colors the headrest and the tops of the armrests. Extra parts come last and
 * lie over the seat.
 */
const seat = (color, shade, background, ...more) =>
  picture(
    140,
    140,
    circle(70, 70, 68, background),
    frontSeat(42, 18, 0.188, color, shade, background),
    ...more,
  );

/**
 * Returns SVG text for the 140 by 140 frame of `seat`. The icon shares the center of the white
 * disc: 94 + 36 / 2 = 112.
 */
const badge = (name, color) => circle(112, 112, 22, paint.white) + icon(name, 94, 94, 36, color);

/** Two seats with a blocked one between them. */
const blockedSeat = (width, height) => {
  // The seats start at 10, 51 and 92, and their cushions are 40 wide, which leaves 1 between
  // neighbors. Together they cover 7 to 129, so the row is centered only at a width of 136. The
  // height is free, because the row of 70 is centered vertically.
  const front = (x, color) =>
    place(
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
    place(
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

/** A suite with its own walls, and with a made bed. */
const suite = (color, shade, light, background) =>
  picture(
    260,
    170,
    box(0, 0, 260, 170, background, 16),
    path('M40 170V58C40 26 66 14 130 14s90 12 90 44v112z', shade),
    path('M51 170V62c0-26 22-37 79-37s79 11 79 37v108z', color),
    circle(190, 56, 13, '#FFE6DA', 0.35),
    circle(190, 56, 5.5, '#FFE6DA'),
    path('M88 70h84l22 100H66z', light),
    box(97, 55, 66, 32, '#FFFFFF', 14),
    path('M85 100q45-13 90 0l4 18q-49-13-98 0z', '#FFFFFF'),
    path('M81 118q49-13 98 0l15 52H66z', shade),
  );

/**
 * The colors of `seat` are the cushion, the shade and the background, in this order. The two
 * suites differ only in their colors.
 */
export const pictures = {
  SEAT: seat('#5B6779', '#3A4557', '#E9EDF3'),
  SEAT_COACH: seat(paint.ink, '#2F4A78', '#E8EEF5'),
  SEAT_QV_PLUS: seat(
    paint.sky,
    '#084F8F',
    paint.ice,
    badge('airline-seat-legroom-extra', paint.sky),
  ),
  SEAT_EXIT_ROW: seat('#0D7377', '#07494C', '#E0F1F1', badge('exit-to-app', '#0D7377')),
  SEAT_PREFERRED: seat(paint.good, '#0B4E30', '#E2F3EA', badge('star', paint.good)),
  SEAT_FIRST_CLASS: seat(paint.premium, '#43246B', paint.lilac, badge('crown', paint.gold)),
  SEAT_PROMPT_WITHOUT_SEAT: seat('#9AA5B5', '#6A7688', '#E9EDF3', badge('help', paint.sky)),
  SEAT_PROMPT_WITH_COST: seat(paint.sky, '#084F8F', paint.ice, badge('payments', paint.good)),
  ALTIVA_LIGHT_BLOCKED_SEAT: blockedSeat(136, 90),
  ALTIVA_LIGHT_BLOCKED_SEAT_ICON: picture(
    48,
    48,
    circle(24, 24, 23, paint.lilac),
    stroke('M15 15 33 33M33 15 15 33', '#B79BD6', 3.5),
  ),
  ALTIVA_LIGHT_UPGRADE_SEAT: seat('#8E6BBF', paint.premium, '#F4EFFA'),
  ALTIVA_LIGHT_MIXED_UPGRADE_SEAT: seat(
    paint.premium,
    '#8E6BBF',
    '#F7F1FB',
    badge('stars', paint.gold),
  ),
  ALTIVA_SEAT_AIRCRAFT_787_800: suite('#6B3FA0', '#43246B', '#E6DBF3', '#F1EAF8'),
  ALTIVA_SEAT_AIRCRAFT_787_900: suite('#3E5199', '#24346F', '#DDE3F7', '#ECEFFA'),
};
