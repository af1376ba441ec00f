// Cards of the airline's own brands. A partner's logo is replaced by its name.
import {
  place,
  box,
  circle,
  clip,
  fade,
  icon,
  paint,
  picture,
  stroke,
  text,
  wing,
} from './kit.mjs';

const WIDTH = 300;
const HEIGHT = 190;

/**
 * The contact lines at 11 and 23 divide the 34 points of the width into 11, 12, and 11.
 */
const chip = (x, y) =>
  box(x, y, 34, 26, '#E9D3A6', 5) +
  stroke(
    `M${x} ${y + 9}h11M${x} ${y + 17}h11M${x + 23} ${y + 9}h11M${x + 23} ${y + 17}h11M${x + 11} ${y}v26M${x + 23} ${y}v26`,
    '#B99A5F',
    1,
  );

/**
 * Only the background and its large wing are clipped to the rounded corners; the texts and the
 * chip are drawn over them. The title and the partner are anchored at their end, 20 points from
 * the right edge, so a longer one grows to the left. A card with its own text color but no partner
 * has to pass an empty partner, because the color comes last.
 */
const face = (colors, title, tier, partner = '', color = paint.white) =>
  picture(
    WIDTH,
    HEIGHT,
    clip(
      WIDTH,
      HEIGHT,
      16,
      fade(WIDTH, HEIGHT, colors, { angle: 35 }) + wing(92, 22, 5.4, color, 0.1),
    ),
    text('norvane', 20, 36, 20, { color, weight: 600 }),
    text(title, WIDTH - 20, 35, 12, { color, anchor: 'end' }),
    chip(20, 70),
    text(tier, 20, 166, 18, { color, weight: 300 }),
    text(partner, WIDTH - 20, 166, 15, { color, weight: 600, anchor: 'end' }),
  );

const member = (colors, tier) => face(colors, 'Club Altiva', tier);

/**
 * SVG places text by its baseline, so the text is moved down from the middle, 19, by about half
 * the height of its letters: at size 16, the baseline is at 24.76. The half-point inset of the box
 * keeps its whole 1-point border inside the 60 by 38 picture.
 */
const brand = (name, background, color = paint.white, size = 13) =>
  picture(
    60,
    38,
    box(0.5, 0.5, 59, 37, background, 6, `stroke="${paint.line}"`),
    text(name, 30, 19 + size * 0.36, size, { color, weight: 600, anchor: 'middle' }),
  );

/**
 * These are kept apart from `pictures` because PAYMENT_METHOD_CARDS uses the SVG of three of them
 * again.
 */
const brands = {
  MASTER: brand('master', '#3A2A24', '#FFC08A', 12),
  VISA: brand('visa', paint.white, '#1D3F8F', 16),
  AMEX: brand('amex', '#2C74B8', paint.white, 14),
  CARNET: brand('carnet', paint.white, '#A93A4E', 12.5),
};

const gift = picture(
  167,
  30,
  wing(0, 1, 0.74, paint.sky),
  text('norvane gift card', 36, 21, 15, { color: paint.ink, weight: 600 }),
);

/**
 * The position gives each picture its number, so a new icon belongs at the end: anywhere else, it
 * would renumber those after it.
 */
const loyaltyIcons = [
  'luggage',
  'airline-seat-recline-extra',
  'priority',
  'chair',
  'upgrade',
  'toll',
  'support-agent',
  'restaurant',
  'wifi',
  'airport-shuttle',
  'hotel',
  'redeem',
  'groups',
  'diamond',
];
const loyaltyBackgrounds = [
  ['#12336F', '#3F7FC4'],
  ['#0B4E30', '#3D9A6D'],
  ['#3B2063', '#8A5FBE'],
  ['#5A3B16', '#C99B54'],
];
/**
 * Numbers start at 1 and have two digits, and the backgrounds repeat after four: `upgrade`, at
 * index 4, becomes LOYALTY_CARD_05 with the first background again. The 4 in the code has to match
 * the number of backgrounds. At a scale of 2.15, the 24-point icon is 51.6 points wide, so its
 * corner at 54 and 29 centers it on the card.
 */
const loyalty = Object.fromEntries(
  loyaltyIcons.map((iconName, index) => [
    `LOYALTY_CARD_${String(index + 1).padStart(2, '0')}`,
    picture(
      160,
      110,
      clip(
        160,
        110,
        14,
        fade(160, 110, loyaltyBackgrounds[index % 4], { angle: 50 }) +
          wing(40, 10, 3.2, paint.white, 0.1),
      ),
      place(54, 29, 2.15, icon(iconName, 0, 0, 24, paint.white)),
    ),
  ]),
);

/**
 * The keys become file names: scripts/draw-pictures.mjs writes PAYMENT_METHOD_VISA to
 * cards/payment-method-visa.webp, so a new key also means a new file. In PAYMENT_METHOD_CARDS,
 * steps of 64 leave 4 points between cards of 60, which adds up to the width of 188.
 */
export const pictures = {
  ...loyalty,
  PROFILE_COBRAND_CARD_CLUB_ALTIVA_CLASSIC: member(['#12336F', '#2F6DB0'], 'Classic'),
  PROFILE_COBRAND_CARD_CLUB_ALTIVA_GOLD: member(['#7A5316', '#C99B54'], 'Gold'),
  PROFILE_COBRAND_CARD_CLUB_ALTIVA_PLATINUM: member(['#3F4B5C', '#8794A6'], 'Platinum'),
  PROFILE_COBRAND_CARD_CLUB_ALTIVA_DUVERAZI: member(['#14171E', '#474E5C'], 'Duverazi'),
  PROFILE_COBRAND_CARD_SANTANDER_CLASSIC: face(
    ['#DDE5EF', '#F6F9FC'],
    'Santander',
    'White',
    'visa',
    paint.ink,
  ),
  PROFILE_COBRAND_CARD_SANTANDER_PLATINUM: face(
    ['#46546A', '#8E9BAE'],
    'Santander',
    'Platinum',
    'visa',
  ),
  PROFILE_COBRAND_CARD_SANTANDER_INFINITE: face(
    ['#10151F', '#33415C'],
    'Santander',
    'Infinite',
    'visa',
  ),
  PROFILE_COBRAND_CARD_AMEX_BASE: face(['#124A39', '#2E8A6D'], 'American Express', 'Green'),
  PROFILE_COBRAND_CARD_AMEX_GOLD: face(['#7A5316', '#D3A65F'], 'American Express', 'Gold'),
  PROFILE_COBRAND_CARD_AMEX_PLATINUM: face(['#51606F', '#A3B0BF'], 'American Express', 'Platinum'),
  PAYMENT_METHOD_MASTER: brands.MASTER,
  PAYMENT_METHOD_VISA: brands.VISA,
  PAYMENT_METHOD_AMEX: brands.AMEX,
  PAYMENT_METHOD_CARNET: brands.CARNET,
  PAYMENT_METHOD_CARDS: picture(
    188,
    38,
    brands.VISA.svg,
    place(64, 0, 1, brands.MASTER.svg),
    place(128, 0, 1, brands.AMEX.svg),
  ),
  PAYMENT_METHOD_EMPTY: picture(
    200,
    140,
    circle(100, 70, 66, paint.ice),
    place(
      46,
      40,
      1,
      box(0, 0, 108, 66, paint.white, 10, `stroke="${paint.line}" stroke-width="2"`),
      box(0, 14, 108, 13, paint.sky),
      box(12, 42, 40, 6, paint.line, 3),
    ),
    circle(152, 104, 18, paint.sky),
    icon('add', 140, 92, 24, paint.white),
  ),
  PAYMENT_CARD_CREDIT_CARD: picture(
    60,
    38,
    box(0, 0, 60, 38, paint.deep, 6),
    box(0, 8, 60, 7, paint.ink),
    box(6, 23, 22, 4, paint.white, 2),
  ),
  PAYMENT_CARD_UATP: picture(
    60,
    38,
    box(0, 0, 60, 38, paint.ink, 6),
    wing(14, 4, 0.82, paint.dawn),
  ),
  UATP_LOGO_LARGE: gift,
};
