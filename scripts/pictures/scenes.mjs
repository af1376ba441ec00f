// Skies, horizons and cabins: what fills a screen, a header or a banner.
import {
  aircraft,
  at,
  box,
  chance,
  circle,
  cloud,
  fade,
  hills,
  icon,
  newId,
  paint,
  palm,
  path,
  picture,
  sea,
  skies,
  skyline,
  smallPlane,
  stars,
  stroke,
  sun,
  volcano,
} from './kit.mjs';
import { frontSeat } from './seats.mjs';

const header = (...parts) => picture(390, 200, ...parts);

const tallSky = (colors, ...parts) => picture(390, 844, fade(390, 844, colors), ...parts);

const city = (level, color, seed) => at(0, 0, 1, skyline(390, level, 90, color, seed));

const trail = (d) => stroke(d, paint.white, 1.6, 'stroke-dasharray="1 7" stroke-opacity=".7"');

/** A window of the cabin with the sky behind it. */
const cabinWindow = (x, y, width, colors = skies.dawn) => {
  const high = width * 1.4;
  return (
    box(x - 6, y - 6, width + 12, high + 12, '#FFFFFF', width / 2, 'fill-opacity=".28"') +
    fade(width, high, colors, { x, y, radius: width / 2.2 })
  );
};

/** A reclined seat from the side, 100 by 120. */
export const cabinSeat = (x, y, scale, color, shade, { isBed = false } = {}) =>
  at(
    x,
    y,
    scale,
    isBed
      ? path('M4 84c0-6 4-10 10-10h84c7 0 12 5 12 12v8H4Z', color) +
          path('M4 92h106v14a6 6 0 0 1-6 6H10a6 6 0 0 1-6-6Z', shade) +
          box(10, 62, 30, 15, '#FFFFFF', 7) +
          path('M44 74c18-8 44-8 58 2l6 10H44Z', '#FFFFFF', 'fill-opacity=".85"')
      : path(
          'M14 12c8-5 18-2 21 7l15 47c2 6-2 12-8 13l-10 1c-5 0-9-3-10-8L9 26c-1-6 0-11 5-14Z',
          color,
        ) +
          path('M28 70h46c8 0 13 5 13 12s-5 11-12 11H38c-7 0-12-4-13-10Z', color) +
          path('M30 93h38l-4 21H38Z', shade) +
          box(34, 56, 44, 8, shade, 4) +
          box(16, 10, 17, 15, '#FFFFFF', 6, 'fill-opacity=".85"'),
  );

const cabin = (
  wall,
  floor,
  seatColor,
  shade,
  { sky = skies.dawn, isBed = false, seats = 2 } = {},
) => {
  const windows = [30, 128, 226, 324].map((x) => cabinWindow(x, 60, 46, sky)).join('');
  const gap = 390 / seats;
  const places = Array.from({ length: seats }, (_, index) =>
    cabinSeat(gap * index + gap / 2 - 68, 226, 1.5, seatColor, shade, { isBed }),
  ).join('');
  return picture(
    390,
    460,
    fade(390, 460, wall),
    windows,
    box(0, 176, 390, 2, '#FFFFFF', 0, 'fill-opacity=".25"'),
    box(0, 392, 390, 68, floor),
    places,
  );
};

const banner = (...parts) => picture(140, 110, ...parts);

const compare = (colors, ...parts) =>
  picture(
    180,
    120,
    fade(180, 120, colors, { angle: 60 }),
    cloud(96, 104, 90, 0.16),
    cloud(-20, 60, 80, 0.12),
    ...parts,
  );

/** A row of the cabin, its places by their left side. Words lie over the lower third. */
const fareDetail = (
  wall,
  colors,
  places,
  { views = [skies.day, skies.day, skies.day], size = 0.7 } = {},
) =>
  picture(
    390,
    660,
    fade(390, 660, wall),
    box(0, 0, 390, 64, paint.white, 0, 'fill-opacity=".12"'),
    box(0, 64, 390, 3, paint.white, 0, 'fill-opacity=".25"'),
    ...views.map((view, index) => cabinWindow(35 + index * 127, 98, 66, view)),
    ...places.map((x) => frontSeat(x, 214, size, ...colors)),
  );

const threeSeats = [-126, 90, 306];

const controlTower = (x, ground, scale) =>
  at(
    x,
    ground,
    scale,
    path('M-11-96H11L16 0H-16Z', '#E4EBF4') +
      path('M0-96H11L16 0H0Z', '#C9D5E5') +
      path('M-28-122H28L20-96H-20Z', paint.ink) +
      path('M-25-118H25L21-104H-21Z', '#8FC1E8') +
      box(-26, -128, 52, 7, '#E4EBF4', 3) +
      stroke('M0-128V-148', '#E4EBF4', 2.5) +
      circle(0, -149, 3, paint.action),
  );

const umbrella = (x, y, scale, color) =>
  at(
    x,
    y,
    scale,
    path(
      'M0-40C26-40 44-20 46 2 34-6 26-6 16 2 8-6-8-6-16 2-26-6-34-6-46 2-44-20-26-40 0-40Z',
      color,
    ) + stroke('M0-44V30a9 9 0 0 0 18 0', paint.white, 4),
  );

const softClouds = (seed, width, height) => {
  const next = chance(seed);
  return Array.from({ length: 5 }, () =>
    cloud(next() * width - 40, 30 + next() * (height - 20), 70 + next() * 90, 0.1 + next() * 0.1),
  ).join('');
};

const loadingArc = () => {
  const id = newId();
  return `<linearGradient id="${id}"><stop stop-color="${paint.sky}" stop-opacity=".15"/><stop offset="1" stop-color="${paint.sky}"/></linearGradient>
<path d="M22 78Q100-2 178 78" fill="none" stroke="url(#${id})" stroke-width="2.5" stroke-linecap="round" stroke-dasharray="1 7"/>`;
};

const welcome = (colors, light, ...extra) =>
  tallSky(
    colors,
    ...extra,
    sun(292, 520, 34, light),
    cloud(-30, 330, 150, 0.22),
    cloud(250, 250, 170, 0.16),
    cloud(150, 470, 120, 0.2),
    hills(390, 844, 650, '#3B5F9E', { swing: 70, waves: 1 }),
    hills(390, 844, 710, '#234A89', { swing: 60, waves: 1, shift: 1 }),
    hills(390, 844, 770, paint.ink, { swing: 40, waves: 1 }),
    trail('M-10 300Q120 250 210 190'),
    aircraft(196, 148, 1.05, { tilt: -14, tail: paint.action }),
  );

export const pictures = {
  LOADING: picture(
    200,
    100,
    loadingArc(),
    circle(22, 78, 4, paint.sky, 0.3),
    circle(178, 78, 4, paint.sky),
    smallPlane(100, 38, 34, paint.ink, 90),
  ),

  BOOKING_BG: tallSky(
    skies.dawn,
    stars(390, 220, 26),
    sun(300, 640, 30),
    cloud(-40, 300, 170, 0.16),
    cloud(230, 400, 190, 0.2),
    cloud(30, 560, 130, 0.24),
    at(0, 120, 1, volcano(150, 650, 300, '#4C6FAE')),
    hills(390, 844, 730, '#27508F', { swing: 40, waves: 1 }),
    city(790, paint.ink, 5),
    box(0, 786, 390, 60, paint.ink),
    trail('M20 250Q130 230 230 180'),
    aircraft(214, 146, 0.9, { tilt: -10, tail: paint.action }),
  ),
  BOOKING_BG_HEADER: header(
    fade(390, 200, [paint.ink, paint.deep, paint.air]),
    sun(330, 132, 18),
    cloud(230, 96, 110, 0.18),
    cloud(-10, 140, 130, 0.14),
    hills(390, 200, 170, '#1B3F7C', { swing: 12 }),
    city(200, paint.ink, 9),
  ),
  BOOKING_PASSENGERS_HEADER: header(
    fade(390, 200, [paint.ink, paint.deep, '#2F68B4']),
    stars(390, 90, 16, 4),
    cloud(-20, 170, 160, 0.16),
    cloud(240, 190, 190, 0.2),
    trail('M110 148Q190 144 240 110'),
    // It flies where neither an airport nor a button of the bar stands over it.
    aircraft(238, 92, 0.45, { tilt: -14, tail: paint.action }),
  ),
  BOOKING_PAYMENT_HEADER: header(
    fade(390, 200, [paint.ink, '#12336F', paint.sky]),
    cloud(220, 150, 170, 0.16),
    cloud(-40, 190, 190, 0.14),
    hills(390, 200, 182, '#0E2C60', { swing: 10, shift: 1 }),
  ),

  WELCOME_LOGIN_BG: welcome(['#11407F', '#2F79C4', '#8EC0E8', '#FFD2BF'], '#FFF1E4'),
  WELCOME_LOGIN_BG_NIGHT: welcome(skies.night, '#E8EEFA', stars(390, 520, 60)),

  // A white title runs across the middle of these headers, and a cross stands at the top right.
  INFO_MODAL_HEADER: header(
    fade(390, 200, [paint.deep, paint.sky, '#5BA0DD']),
    cloud(-30, 204, 170, 0.3),
    cloud(210, 204, 210, 0.4),
    trail('M60 52Q150 48 226 30'),
    aircraft(216, 12, 0.6, { tilt: -8, tail: paint.action }),
  ),
  WARNING_MODAL_HEADER: header(
    fade(390, 200, ['#1B2A5B', '#6E3F63', '#C4634D']),
    cloud(-40, 204, 200, 0.2),
    cloud(210, 206, 220, 0.26),
    at(306, 128, 2.5, icon('warning', 0, 0, 24, '#FFD9A3')),
  ),
  SVI_HEADER: header(
    fade(390, 200, ['#0B4E30', paint.good, '#5FA88E']),
    cloud(-40, 200, 190, 0.22),
    umbrella(330, 166, 0.85, '#E3F4EC'),
    hills(390, 200, 190, '#083D26', { swing: 10 }),
  ),
  BOOKING_INTERNATIONAL_INSURANCE_HEADER: header(
    fade(390, 200, ['#0B4E30', paint.good, '#8CCBA9']),
    sun(330, 66, 18),
    sea(390, 200, 160, [paint.good, '#0B4E30']),
    palm(308, 176, 92),
    umbrella(60, 150, 0.5, paint.dawn),
  ),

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
  NO_OPERATED_BY_QV: picture(
    390,
    250,
    fade(390, 250, skies.dawn),
    sun(120, 186, 20),
    cloud(240, 90, 120, 0.22),
    hills(390, 250, 206, '#2A5596', { swing: 14 }),
    city(250, paint.ink, 13),
    aircraft(226, 60, 0.9, { tilt: -10, tail: paint.action }),
  ),
  ZERO_TRIPS: picture(
    375,
    150,
    fade(375, 150, ['#2F79C4', '#8EC0E8', '#FFD2BF']),
    sun(286, 92, 17, '#FFF4EA'),
    cloud(30, 54, 90, 0.55),
    cloud(190, 40, 74, 0.45),
    sea(375, 150, 108),
    path('M0 150V128C70 112 130 118 190 150Z', '#F4D3B0'),
    palm(52, 132, 78),
    palm(92, 136, 54),
    aircraft(206, 30, 0.62, { tilt: -8, tail: paint.action }),
  ),
  WAITING_LIST: tallSky(
    skies.dusk,
    stars(390, 180, 20),
    sun(90, 600, 30),
    cloud(210, 300, 170, 0.16),
    cloud(-40, 430, 180, 0.16),
    hills(390, 844, 690, '#54507F', { swing: 50, waves: 1 }),
    controlTower(296, 740, 1.5),
    box(0, 738, 390, 110, paint.ink),
    stroke('M0 792H390', paint.white, 2, 'stroke-dasharray="22 16" stroke-opacity=".4"'),
    aircraft(30, 706, 1.25, { tail: paint.action }),
  ),

  ANCILLARY_BANNER_QV_PLUS: banner(
    circle(76, 58, 46, paint.white, 0.14),
    cabinSeat(30, 6, 0.84, paint.white, '#BBD5EE'),
    stroke('M92 96h36M120 88l8 8-8 8', paint.dawn, 4),
  ),
  ANCILLARY_BANNER_ZIV: banner(
    circle(70, 58, 46, paint.white, 0.12),
    stroke('M8 84H132', paint.white, 5),
    stroke('M36 84V34M104 84V34M8 78Q30 66 36 36 70 92 104 36 110 66 132 78', paint.white, 3),
    stroke('M52 84V62M64 84V70M76 84V70M88 84V62', paint.white, 2),
    circle(70, 38, 9, paint.dawn),
  ),
  ANCILLARY_BANNER_ZONDA_KIT: banner(
    circle(70, 58, 46, paint.white, 0.12),
    box(32, 42, 76, 52, paint.white, 12),
    box(32, 58, 76, 7, '#BBD5EE'),
    stroke('M54 42V34a8 8 0 0 1 8-8h16a8 8 0 0 1 8 8v8', paint.white, 5),
    path('M70 70l4 8 9 1-7 6 2 9-8-4-8 4 2-9-7-6 9-1Z', paint.dawn),
  ),
  SALON_ALTIVA_BANNER_THUMBNAIL: picture(
    140,
    140,
    fade(140, 140, skies.premium),
    cabinWindow(30, 22, 30, skies.dusk),
    cabinWindow(82, 22, 30, skies.dusk),
    box(0, 112, 140, 28, '#1D1033'),
    at(34, 62, 3, icon('chair', 0, 0, 24, '#F1E6FA')),
  ),

  COMPARE_BASIC_FARE_BG: compare(['#3F5672', '#6C88A8']),
  COMPARE_CLASSIC_FARE_BG: compare(['#0F5799', '#4C93D2']),
  COMPARE_DAZAVI_FARE_BG: compare(['#12336F', '#2F5FB4']),
  COMPARE_ALTIVA_FARE_BG: compare(['#3B2063', '#7C4DB3']),
  COMPARE_ALTIVA_LIGHT_FARE_BG: compare(['#5A3490', '#A98BD3']),

  FARE_DETAILS_BASIC: fareDetail(
    ['#4F6C8F', '#A9BCD2'],
    ['#5E7B9D', '#3F5672', '#DCE5EF'],
    threeSeats,
  ),
  FARE_DETAILS_CLASSIC: fareDetail(
    ['#2F6DB0', '#A5CBEC'],
    [paint.sky, '#084F8F', paint.ice],
    threeSeats,
    { views: [skies.dawn, skies.dawn, skies.dawn] },
  ),
  FARE_DETAILS_QV_PLUS: fareDetail(
    ['#1D4A9C', '#8FACDF'],
    ['#2A5CB4', '#12336F', '#DCE6FA'],
    [-164, 90, 344],
  ),
  // Whichever day it will be.
  FARE_DETAILS_FLEXIBLE: fareDetail(
    ['#14714C', '#9CCFB6'],
    ['#1F8A60', '#0B4E30', '#E2F3EA'],
    threeSeats,
    { views: [skies.day, skies.dusk, skies.night] },
  ),
  FARE_DETAILS_CONFORT: fareDetail(
    ['#3B4FA5', '#B3BEEA'],
    ['#5266C0', '#263580', '#E3E7FA'],
    [12, 220],
    { views: [skies.dusk, skies.dusk, skies.dusk], size: 0.525 },
  ),
  FARE_DETAILS_ALTIVA: fareDetail(
    ['#43246B', '#C3A9DE'],
    [paint.premium, '#36195A', paint.lilac],
    [60],
    { views: [skies.premium, skies.premium, skies.premium], size: 0.9 },
  ),

  UPGRADE_01: cabin(['#3B2063', '#7C5AAE'], '#24123F', '#F1EAF8', '#B79BD6', { isBed: true }),
  UPGRADE_02: cabin(['#1D2F63', '#5E6FB8'], '#101B3D', '#ECEFFA', '#A9B4E6', {
    isBed: true,
    sky: skies.dusk,
  }),
  UPGRADE_03: cabin(['#12336F', '#5C8CCB'], '#0B2148', '#E6F1FB', '#A9CEEE', { seats: 2 }),
  UPGRADE_06: cabin(['#43246B', '#9877C4'], '#2A1747', '#F4EFFA', '#C3A9DE', {
    seats: 2,
    sky: skies.day,
  }),
  ALTIVA_LIGHT_UPGRADE_CONFIRMATION: picture(
    170,
    170,
    fade(170, 170, ['#F4EFFA', '#D9C9EA']),
    cabinWindow(104, 24, 34),
    cabinSeat(22, 34, 1.02, '#FFFFFF', '#A98BD3'),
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
  BOOKING_ANCILLARY_EXTRA_BAG: picture(
    343,
    160,
    fade(343, 160, ['#12336F', paint.sky], { angle: 60 }),
    cloud(180, 170, 190, 0.14),
    at(36, 34, 4.2, icon('luggage', 0, 0, 24, paint.white)),
    at(122, 62, 3, icon('carry-on-bag', 0, 0, 24, paint.dawn)),
    smallPlane(280, 60, 42, paint.white, 60),
  ),
  BOOKING_FARELOCK_SHOPPING: picture(
    200,
    120,
    circle(100, 62, 52, paint.ice),
    box(52, 34, 76, 62, paint.white, 10),
    box(52, 34, 76, 18, paint.sky, 9),
    at(76, 56, 1.2, icon('flight', 0, 0, 24, paint.deep)),
    circle(132, 86, 20, paint.dawn),
    at(120, 74, 1, icon('lock', 0, 0, 24, paint.ink)),
  ),
  TUA_AIR_TRAFFIC_CONTROL: picture(
    240,
    180,
    circle(120, 96, 82, paint.ice),
    cloud(48, 112, 48, 1),
    cloud(156, 116, 40, 1),
    controlTower(140, 172, 1),
    box(30, 170, 180, 5, paint.deep, 2),
    aircraft(24, 34, 0.62, { tilt: -12, tail: paint.action }),
  ),
};
