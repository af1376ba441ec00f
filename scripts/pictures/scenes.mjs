// Backgrounds of screens, headers, and banners. Others are SVG files in scenes/.
import {
  box,
  createRandom,
  circle,
  cloud,
  fade,
  hills,
  newId,
  paint,
  crop,
  picture,
  poster,
  smallPlane,
  sun,
} from './kit.mjs';

/**
 * Cuts a square of 240 and shrinks it to 70. `left` moves the square sideways to the part of the
 * image that should show.
 */
const extra = (name, left) => crop(`backend/pictures/extras/${name}`, [left, 0, 240, 240], 70);

/**
 * The fixed seed keeps the five clouds in place in every run. Their left edges range from -40 to
 * 40 short of the width, so some are cut off at the sides. They are 70 to 160 wide, with an
 * opacity of 0.1 to 0.2.
 */
const softClouds = (seed, width, height) => {
  const next = createRandom(seed);
  return Array.from({ length: 5 }, () =>
    cloud(next() * width - 40, 30 + next() * (height - 20), 70 + next() * 90, 0.1 + next() * 0.1),
  ).join('');
};

/**
 * Dashes of 1 with round caps look like dots, and the gradient makes them stronger towards the
 * right. The curve peaks at (78 - 2) / 2 = 38, the height at which LOADING puts the plane; its end
 * dots sit at 22 and 178, so these numbers have to change together.
 */
const loadingArc = () => {
  const id = newId();
  return `<linearGradient id="${id}"><stop stop-color="${paint.sky}" stop-opacity=".15"/><stop offset="1" stop-color="${paint.sky}"/></linearGradient>
<path d="M22 78Q100-2 178 78" fill="none" stroke="url(#${id})" stroke-width="2.5" stroke-linecap="round" stroke-dasharray="1 7"/>`;
};

/**
 * The import reads each cropped file, and a missing one stops it. In drawn scenes the fade comes
 * first, as it would cover whatever is painted before it.
 */
export const pictures = {
  LOADING: picture(
    200,
    100,
    loadingArc(),
    circle(22, 78, 4, paint.sky, 0.3),
    circle(178, 78, 4, paint.sky),
    smallPlane(100, 38, 34, paint.ink, 90),
  ),

  BOOKING_BG_HEADER: crop('backend/pictures/places/clouds', [0, 0, 1000, 1600], 390),
  BOOKING_PASSENGERS_HEADER: crop('scripts/pictures/scenes/waiting-list', [0, 256, 390, 624], 390),
  BOOKING_PAYMENT_HEADER: picture(390, 200, box(0, 0, 390, 200, paint.sky)),

  NO_IMAGE: picture(
    390,
    250,
    fade(390, 250, ['#C6DDF2', '#E1EEF9', '#F8E9E2']),
    sun(312, 150, 22, '#FFFFFF'),
    cloud(20, 120, 130, 0.7),
    cloud(230, 90, 110, 0.6),
    hills(390, 250, 206, '#C2D6EB', { swing: 18 }),
    hills(390, 250, 226, '#A9C4E0', { swing: 12, shift: 1 }),
  ),

  ANCILLARY_BANNER_QV_PLUS: extra('seat', 264),
  ANCILLARY_BANNER_ZIV: extra('walk', 270),
  ANCILLARY_BANNER_ZONDA_KIT: extra('package', 280),

  BENEFIT_BAG: poster('places/clouds'),
  // Starts higher, so that the lower part has space for text.
  BENEFIT_LOUNGE: crop('scripts/pictures/scenes/waiting-list', [0, 208, 390, 844], 390),
  BENEFIT_POINTS: poster('places/bay'),

  UPGRADE_01: poster('cabins/altiva-one'),
  UPGRADE_02: poster('cabins/altiva-one'),
  UPGRADE_03: poster('cabins/altiva'),
  UPGRADE_06: poster('cabins/altiva'),
  ALTIVA_LIGHT_UPGRADE_CONFIRMATION: crop(
    'backend/pictures/cabins/altiva-light',
    [150, 330, 680, 680],
    170,
  ),
  ALTIVA_LIGHT_UPGRADE_BG: picture(
    375,
    465,
    fade(375, 465, ['#5A3490', '#A98BD3', '#F7F1FB']),
    softClouds(5, 375, 400),
  ),
  ALTIVA_LIGHT_MIXED_UPGRADE_BG: picture(
    375,
    465,
    fade(375, 465, ['#3B2063', '#7C4DB3', '#F7F5FB']),
    softClouds(8, 375, 400),
  ),
  GRADIENT_ALTIVA_LIGHT: picture(
    375,
    465,
    fade(375, 465, [
      ['#F7F5FB', 0],
      ['#F1EAF8', 0.45],
      ['#F7F5FB', 1],
    ]),
  ),

  BOOKING_SEATS_MODAL_BG: picture(
    343,
    200,
    fade(343, 200, ['#1B5FA9', '#2672BD']),
    softClouds(11, 343, 200),
  ),
};
