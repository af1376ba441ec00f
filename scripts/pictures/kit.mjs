// Parts of images. Nearly all functions return SVG text.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

const family = createRequire(import.meta.url)('@iconify-json/material-symbols/icons.json');

export const paint = {
  ink: '#0C1F3F',
  deep: '#17408B',
  sky: '#0B6BBF',
  air: '#3F7FC4',
  dawn: '#FFB49A',
  ice: '#E6F1FB',
  white: '#FFFFFF',
  line: '#DDE3EC',
  quiet: '#5B6779',
  action: '#CF2640',
  good: '#12784A',
  late: '#B45309',
  amber: '#F2A93B',
  premium: '#6B3FA0',
  lilac: '#EDE5F6',
  gold: '#D9AE62',
};

/**
 * Later parts paint over earlier ones. An empty string, null or undefined adds nothing to the
 * join, but false would appear as the word "false".
 */
export const picture = (width, height, ...parts) => ({ width, height, svg: parts.join('') });

/**
 * One counter serves all images, so gradients and clip paths keep distinct ids even if several SVG
 * texts share a document. The ids depend on the order of the calls.
 */
let lastId = 0;
export const newId = () => `i${(lastId += 1)}`;

/**
 * SVG gradients run from left to right by default, so the angle of 90 makes the first color the
 * top one. The rotation turns around the middle of the box.
 */
export const fade = (width, height, colors, { x = 0, y = 0, radius = 0, angle = 90 } = {}) => {
  const id = newId();
  const stops = colors
    .map((color, index) => {
      // A color is either a string or a pair of color and offset, and `concat` makes an array of
      // both. Without offsets the stops are spread evenly: three colors get 0, 0.5 and 1. A single
      // color needs its own offset, because 0 / 0 is not a number.
      const [value, at = index / (colors.length - 1)] = [].concat(color);
      return `<stop offset="${at}" stop-color="${value}"/>`;
    })
    .join('');
  return `<linearGradient id="${id}" gradientTransform="rotate(${angle} .5 .5)">${stops}</linearGradient>
<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="url(#${id})"/>`;
};

export const circle = (x, y, radius, color, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}" fill-opacity="${opacity}"/>`;

export const box = (x, y, width, height, color, radius = 0, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${color}" ${more}/>`;

export const path = (d, color, more = '') => `<path d="${d}" fill="${color}" ${more}/>`;

export const stroke = (d, color, width, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/**
 * The translation stands before the scale, so `x` and `y` count in the units of the parent, while
 * the parts keep their own.
 */
export const place = (x, y, scale, ...parts) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${parts.join('')}</g>`;

/**
 * The two faint halos come first, so that the solid disc covers their middle. A radius of 22 gives
 * halos of 46.2 and 33.
 */
export const sun = (x, y, radius, color = '#FFE3D6') =>
  circle(x, y, radius * 2.1, color, 0.14) +
  circle(x, y, radius * 1.5, color, 0.2) +
  circle(x, y, radius, color);

/** Returns a function like Math.random, which returns the same numbers in every run. */
export const createRandom = (seed) => {
  let state = seed;
  return () => {
    // For a non-negative integer seed the state stays below 2147483648, so results are at least 0
    // and below 1. Seed 7 gives the state 1282168116 and the result 0.597.
    state = (state * 1103515245 + 12345) % 2147483648;
    return state / 2147483648;
  };
};

/**
 * Each star takes four numbers in the order x, y, radius and opacity, so another order or an added
 * draw would move the stars. Radii lie between 0.5 and 1.4, and opacities between 0.35 and 0.85.
 */
export const stars = (width, height, count, seed = 7) => {
  const next = createRandom(seed);
  return Array.from({ length: count }, () =>
    circle(next() * width, next() * height, 0.5 + next() * 0.9, paint.white, 0.35 + next() * 0.5),
  ).join('');
};

/** A flat cloud. `y` is its lower edge. */
export const cloud = (x, y, width, opacity = 0.9, color = paint.white) => {
  // The path below is drawn on a width of 10 units, with its base at 0 and its top at negative y.
  const unit = width / 10;
  return `<g fill="${color}" fill-opacity="${opacity}" transform="translate(${x} ${y}) scale(${unit})">
<path d="M1.2 0A1.2 1.2 0 0 1 1.3-2.4 2.2 2.2 0 0 1 5.1-3.4 1.9 1.9 0 0 1 7.9-2.3 1.2 1.2 0 0 1 8.8 0Z"/></g>`;
};

/** Hills across the whole image. `level` is the middle of their height. */
export const hills = (width, height, level, color, { swing = 18, waves = 2, shift = 0 } = {}) => {
  // Each wave has two halves, a rise and a dip. A width of 390 with 2 waves gives four curves of
  // 97.5 each.
  const step = width / (waves * 2);
  let d = `M0 ${height}V${level + (shift % 2 ? swing : -swing) / 2}`;
  for (let index = 0; index < waves * 2; index += 1) {
    // An odd `shift` starts with a dip instead of a hill, so that two layers do not run in
    // parallel. The value is the control point's distance from the level; a curve that starts and
    // ends at the level gets only half as far, 9 for a swing of 18.
    const rise = (index + shift) % 2 ? swing : -swing;
    d += `Q${step * (index + 0.5)} ${level + rise} ${step * (index + 1)} ${level}`;
  }
  return path(`${d}V${height}Z`, color);
};

export const skyline = (width, ground, tallest, color, seed = 3, light = '#FFD9A3') => {
  const next = createRandom(seed);
  let result = '';
  // Starts left of the image so that no gap shows at the edge. The step is at the end of the body,
  // because each building has its own width, from 14 to 36, and a gap of up to 5.
  for (let x = -4; x < width;) {
    const wide = 14 + next() * 22;
    // The product of two random numbers is mostly small, so low buildings prevail and few come
    // near `tallest`. No building is lower than 30 percent of it.
    const high = tallest * (0.3 + next() * next() * 0.7);
    result += box(x, ground - high, wide, high + 2, color, 1.5);
    for (let row = ground - high + 6; row < ground - 6; row += 8) {
      for (let column = x + 4; column < x + wide - 4; column += 7) {
        // About 28 percent of the windows are lit. Dark ones use up a random number too, so a
        // change to the window grid also changes the buildings that follow.
        if (next() > 0.72) result += box(column, row, 2.6, 3.6, light, 0.5, 'fill-opacity=".75"');
      }
    }
    x += wide + next() * 5;
  }
  return result;
};

/** Cuts a part out of an SVG file, and scales it to `width`. */
export const crop = (file, [x, y, across, down], width) => {
  // Keeps the proportions of the cut: 740 by 1600 at a width of 390 becomes about 843 high.
  const height = (width * down) / across;
  const frame = `width="${width}" height="${height}" viewBox="${x} ${y} ${across} ${down}"`;
  const svg = readFileSync(new URL(`../../${file}.svg`, import.meta.url), 'utf8');
  // resvg stops rendering at a transparent layer outside the frame.
  const layered = svg.replaceAll(' opacity=', ' fill-opacity=');
  // Only the first viewBox is replaced, and the frame brings the width and height along. A file
  // without a viewBox passes through uncropped.
  return picture(width, height, layered.replace(/viewBox="[^"]*"/, frame));
};

/** An image of the local airline, cropped to a phone's screen. */
export const poster = (name) => crop(`backend/pictures/${name}`, [130, 0, 740, 1600], 390);

/**
 * Read once, during the import, so this line has to stay below `crop` and `picture`. The result is
 * 120 by about 42, which is why `aircraft` tilts around 60 and 22.
 */
const aircraftImage = crop('scripts/aircraft', [-231, -97, 453, 159], 120);

/** The aircraft from the side, 120 wide. It flies to the right. */
export const aircraft = (x, y, scale = 1, tilt = 0) =>
  `<g transform="translate(${x} ${y}) scale(${scale}) rotate(${tilt} 60 22)">${aircraftImage.svg}</g>`;

/** An aircraft from above. It points up. */
export const smallPlane = (x, y, size, color, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size / 24}) translate(-12 -12)">${iconPath('flight', color)}</g>`;

/**
 * Prefers the rounded variant and falls back to the plain name, and looks for each among the icons
 * first and then among the aliases. The error stops the build of the pictures at an unknown name
 * instead of leaving an empty spot.
 */
const iconPath = (name, color) => {
  const find = (icon) => family.icons[icon] ?? family.icons[family.aliases?.[icon]?.parent];
  const found = find(`${name}-rounded`) ?? find(name);
  if (!found) throw new Error(`The icon family has no "${name}"`);
  return found.body.replaceAll('currentColor', color);
};

/**
 * The icons are drawn on a grid of 24 units, so `size` is the edge of that grid in the image.
 */
export const icon = (name, x, y, size, color) => place(x, y, size / 24, iconPath(name, color));

/**
 * Text can use these four weights only; another one would write "undefined" as the font family.
 */
const families = {
  300: 'Inter_300Light',
  400: 'Inter_400Regular',
  500: 'Inter_500Medium',
  600: 'Inter_600SemiBold',
};

/**
 * `y` is the baseline, not the top. The content is inserted without escaping, so callers have to
 * pass markup characters as entities. Nothing is measured or wrapped.
 */
export const text = (
  content,
  x,
  y,
  size,
  { color = paint.white, weight = 500, anchor = 'start', spacing = 0 } = {},
) =>
  `<text x="${x}" y="${y}" font-family="${families[weight]}" font-weight="${weight}" font-size="${size}" fill="${color}" text-anchor="${anchor}" letter-spacing="${spacing}">${content}</text>`;

export const wing = (x, y, scale, color, opacity = 1) =>
  place(
    x,
    y,
    scale,
    `<path fill="${color}" fill-opacity="${opacity}" d="M1 25.5C9.5 25.2 16.5 22 22.6 16.5 27.8 11.8 32 6.6 39 2.5 37.5 10.6 34 18 28.2 23.6 20.8 30.7 11.5 33.5 1 33Z"/>`,
  );

/**
 * The clipped area starts at 0, 0 of the surrounding coordinates, so content has to be placed
 * relative to that corner.
 */
export const clip = (width, height, radius, content) => {
  const id = newId();
  return `<clipPath id="${id}"><rect width="${width}" height="${height}" rx="${radius}"/></clipPath><g clip-path="url(#${id})">${content}</g>`;
};
