// Renders the app icons for phones and browsers into app/static/app-icon.
import { mkdirSync, writeFileSync } from 'node:fs';

import sharp from 'sharp';

import { toPng } from './draw.mjs';
import { place, fade, paint, wing } from './pictures/kit.mjs';

const folder = new URL('../app/static/app-icon/', import.meta.url);
mkdirSync(folder, { recursive: true });

const sky = fade(1024, 1024, [paint.ink, paint.deep, paint.sky], { angle: 45 });
/** Centers the wing. Android shows only the inner two thirds of an icon. */
const mark = (size, color = paint.white) => {
  const edge = (1024 - size) / 2;
  return place(edge, edge, size / 42, wing(0, 0, 1, color));
};

const icons = {
  icon: [1024, sky + mark(560)],
  'android-foreground': [1024, mark(430)],
  'android-notification': [96, mark(860)],
  splash: [512, mark(860)],
  favicon: [64, sky + mark(700)],
};

for (const [name, [size, content]] of Object.entries(icons)) {
  const png = toPng({ width: 1024, height: 1024, svg: content }, size / 1024);
  const smallPng = await sharp(png).png({ palette: true, quality: 95 }).toBuffer();
  writeFileSync(new URL(`${name}.png`, folder), smallPng);
}
