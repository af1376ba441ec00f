// The animations of the tutorial. Each function returns the image at a moment from 0 to 1.
import {
  aircraft,
  place,
  box,
  circle,
  cloud,
  fade,
  hills,
  icon,
  paint,
  picture,
  poster,
  skyline,
  stroke,
  text,
} from './pictures/kit.mjs';

const WIDTH = 390;
const HEIGHT = 295;

const { sin, PI, min, max } = Math;
const wave = (moment, swing) => sin(moment * 2 * PI) * swing;
/** Rises from 0 to 1 between two moments, more slowly towards the end. */
const between = (moment, from, to) => {
  const part = min(max((moment - from) / (to - from), 0), 1);
  return 1 - (1 - part) ** 3;
};

const scene = (background, ...parts) =>
  picture(WIDTH, HEIGHT, box(0, 0, WIDTH, HEIGHT, background), ...parts);

/** Clouds that leave on the left and return on the right. */
const driftingClouds = (moment, opacity = 0.25) =>
  [
    [40, 70, 90],
    [230, 250, 120],
    [330, 60, 70],
  ]
    .map(([x, y, width]) => {
      const cloudX = ((x - moment * (WIDTH + 120) + WIDTH + 120) % (WIDTH + 120)) - 120;
      return cloud(cloudX, y, width, opacity);
    })
    .join('');

const card = (x, y, width, height, ...parts) =>
  place(
    x,
    y,
    1,
    box(0, 4, width, height, paint.ink, 16, 'fill-opacity=".16"'),
    box(0, 0, width, height, paint.white, 16),
    ...parts,
  );

const darkText = (value, x, y, size, more) =>
  text(value, x, y, size, { color: paint.ink, ...more });

export const slides = {
  onboarding_1: (moment) => {
    const along = between(moment, 0.05, 0.75);
    const x = 106 + along * 92;
    const y = 78 - sin(along * PI) * 34;
    return scene(
      '#007dc3',
      driftingClouds(moment),
      card(
        35,
        66 + wave(moment, 3),
        320,
        160,
        darkText('MEX', 24, 92, 34, { weight: 300 }),
        darkText('CUN', 296, 92, 34, { weight: 300, anchor: 'end' }),
        stroke('M106 78Q152 10 198 78', paint.sky, 2, 'stroke-dasharray="2 6"'),
        icon('flight', x - 11, y - 11, 22, paint.ink),
        darkText('07:25', 24, 132, 18),
        darkText('64', 150, 132, 18),
        darkText('12A', 296, 132, 18, { anchor: 'end' }),
      ),
    );
  },

  onboarding_2: (moment) => {
    const pins = [
      [70, 150, 0.1],
      [196, 118, 0.25],
      [318, 150, 0.4],
    ].map(([x, ground, from]) => {
      const size = 38 * between(moment, from, from + 0.2) * (1 - between(moment, 0.88, 1));
      return icon('location-on', x - size / 2, ground - size, size, paint.dawn);
    });
    return scene(
      '#5f3fb1',
      circle(300, 70, 26, '#FFE3D6', 0.9),
      hills(WIDTH, HEIGHT, 200, '#4a2f92', { swing: 30 }),
      place(0, 0, 1, skyline(WIDTH, 236, 80, '#3a2378', 5)),
      hills(WIDTH, HEIGHT, 244, '#2a1747', { swing: 14, shift: 1 }),
      pins.join(''),
      aircraft(moment * (WIDTH + 140) - 130, 40 + wave(moment, 5), 0.8),
    );
  },

  onboarding_3: (moment) => {
    const drawn = between(moment, 0.3, 0.6);
    return scene(
      '#e56c00',
      driftingClouds(moment),
      place(
        125,
        24 + wave(moment, 3),
        1,
        box(0, 0, 140, 250, paint.ink, 22),
        box(7, 7, 126, 236, paint.white, 16),
        fade(126, 64, [paint.deep, paint.sky], { x: 7, y: 7, radius: 16 }),
        text('norvane', 20, 46, 16, { weight: 600 }),
        darkText('MEX  CUN', 70, 108, 20, { weight: 300, anchor: 'middle' }),
        circle(70, 168, 36, paint.good, drawn),
        stroke(
          'M54 169l11 11 22-24',
          paint.white,
          6,
          `stroke-dasharray="60" stroke-dashoffset="${60 * (1 - between(moment, 0.45, 0.75))}"`,
        ),
      ),
    );
  },

  onboarding_4: (moment) => {
    const ring = (delay) => {
      const part = (moment + delay) % 1;
      return `<circle cx="195" cy="150" r="${30 + part * 110}" fill="none" stroke="${paint.air}" stroke-width="2" stroke-opacity="${1 - part}"/>`;
    };
    return scene(
      '#0b2343',
      ring(0),
      ring(1 / 3),
      ring(2 / 3),
      driftingClouds(moment, 0.12),
      aircraft(110, 128 + wave(moment, 6), 1.4, -6),
    );
  },

  onboarding_5: (moment) => {
    const marks = Array.from({ length: 7 }, (_, index) => {
      const part = (moment + index / 7) % 1;
      const x = 60 + ((index * 137) % 270);
      return `<g opacity="${sin(part * PI)}">${icon('star', x + wave(part, 8), 250 - part * 220, 26, '#FFE9A8')}</g>`;
    }).join('');
    return scene(
      '#48a83e',
      marks,
      card(
        75,
        84 + wave(moment, 4),
        240,
        140,
        fade(240, 140, [paint.ink, paint.deep, paint.air], { radius: 16, angle: 30 }),
        text('norvane', 20, 38, 18, { weight: 600 }),
        text(
          String(Math.round(12400 + between(moment, 0.2, 0.8) * 600)).replace(
            /(\d)(?=\d{3}$)/,
            '$1,',
          ),
          20,
          116,
          30,
          {
            weight: 300,
          },
        ),
      ),
    );
  },
};

const PLACES = ['places/column', 'places/monterrey', 'places/beach'].map(poster);

/**
 * The intro: the aircraft flies past three places, and the airline's name appears in the sky of the
 * last one.
 */
export const intro = (moment) => {
  const distance = (PLACES.length - 1) * 390;
  const progress = between(moment, 0.05, 0.5) * 0.5 + between(moment, 0.4, 0.85) * 0.5;
  const departure = between(moment, 0.7, 1);
  return picture(
    390,
    844,
    ...PLACES.map(({ svg }, index) => place(index * 390 - progress * distance, 0, 1, svg)),
    aircraft(
      between(moment, 0, 0.3) * 240 - 160 + departure * 340,
      210 + wave(moment * 2, 6) - departure * 60,
      1.5,
      -6,
    ),
    `<g opacity="${between(moment, 0.75, 0.95)}">${text('norvane', 195, 130, 54, { weight: 600, anchor: 'middle', spacing: -1 })}</g>`,
  );
};
