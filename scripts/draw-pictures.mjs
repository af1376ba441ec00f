// Draws the app's pictures into app/static/image. Each folder there has its own of scripts/pictures,
// with an illustrator's files, or a script whose keys are pictures, or both.
// `node scripts/draw-pictures.mjs LOADING` draws one; nothing given draws all.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';

import sharp from 'sharp';

import { toPng } from './draw.mjs';

const source = new URL('pictures/', import.meta.url);
const target = new URL('../app/static/image/', import.meta.url);
const wanted = process.argv.slice(2);

/** As wide as a phone shows it sharply. */
const WIDEST = 780;

/**
 * Pixels a point. Small marks are sharp on every phone, large scenes are light. The names carry no
 * scale ("@2x"), which the web build cannot follow: whoever shows a picture gives its size.
 */
const densityOf = ({ width, height }) => Math.min(width * height > 40_000 ? 2 : 3, WIDEST / width);

/** What an illustrator has drawn. */
const readSvg = (file) => {
  const svg = readFileSync(file, 'utf8');
  const [width, height] = /viewBox="\S+ \S+ (\S+) (\S+)"/.exec(svg).slice(1).map(Number);
  return { width, height, svg };
};

let total = 0;
const draw = async (folder, key, read) => {
  if (wanted.length && !wanted.includes(key)) return;
  const picture = read();
  const data = await sharp(toPng(picture, densityOf(picture)))
    .webp({ quality: 82, alphaQuality: 90, effort: 6 })
    .toBuffer();
  total += data.length;
  mkdirSync(new URL(`${folder}/`, target), { recursive: true });
  const name = `${key.toLowerCase().replaceAll('_', '-')}.webp`;
  writeFileSync(new URL(`${folder}/${name}`, target), data);
};

for (const file of readdirSync(source, { recursive: true })) {
  const address = new URL(file, source);
  const [folder, name] = file.split(/[\\/.]/);
  if (file.endsWith('.svg')) {
    await draw(folder, name.toUpperCase().replaceAll('-', '_'), () => readSvg(address));
  } else if (file.endsWith('.mjs') && file !== 'kit.mjs') {
    const { pictures } = await import(address);
    for (const [key, picture] of Object.entries(pictures)) await draw(folder, key, () => picture);
  }
}
console.log(`Drawn: ${Math.round(total / 1024)} kB`);
