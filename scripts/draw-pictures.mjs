// Draws the app's pictures into app/static/image: each file of scripts/pictures is a folder there,
// each key a picture. `node scripts/draw-pictures.mjs LOADING` draws one; nothing given draws all.
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';

import sharp from 'sharp';

import { toPng } from './draw.mjs';

const root = new URL('..', import.meta.url);
const wanted = process.argv.slice(2);

/**
 * Pixels a point. Small marks are sharp on every phone, large scenes are light. The names carry no
 * scale ("@2x"), which the web build cannot follow: whoever shows a picture gives its size.
 */
const densityOf = ({ width, height }) => (width * height > 40_000 ? 2 : 3);

const render = (picture) =>
  sharp(toPng(picture, densityOf(picture)))
    .webp({ quality: 82, alphaQuality: 90, effort: 6 })
    .toBuffer();

let total = 0;
const files = readdirSync(new URL('pictures/', import.meta.url)).filter(
  (file) => file !== 'kit.mjs',
);
for (const file of files) {
  const { pictures } = await import(new URL(`pictures/${file}`, import.meta.url));
  const folder = new URL(`app/static/image/${file.replace('.mjs', '')}/`, root);
  mkdirSync(folder, { recursive: true });
  for (const [key, picture] of Object.entries(pictures)) {
    if (wanted.length && !wanted.includes(key)) continue;
    const data = await render(picture);
    total += data.length;
    const name = `${key.toLowerCase().replaceAll('_', '-')}.webp`;
    writeFileSync(new URL(name, folder), data);
  }
}
console.log(`Drawn: ${Math.round(total / 1024)} kB`);
