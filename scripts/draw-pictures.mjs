// Renders the app's images into app/static/image. Each folder there has its sources in
// scripts/pictures: a folder with SVG files, a script that exports `pictures`, or both.
// `node scripts/draw-pictures.mjs LOADING` renders one image. Without a name, all are rendered.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';

import sharp from 'sharp';

import { toPng } from './draw.mjs';

const source = new URL('pictures/', import.meta.url);
const target = new URL('../app/static/image/', import.meta.url);
const selectedKeys = process.argv.slice(2);

/** Width of a phone's screen at double density, in pixels. */
const MAX_WIDTH = 780;

/**
 * Returns the pixels per point: small images are sharp on every phone, and large ones have small
 * files. The names of the files contain no scale ("@2x"), because the web build does not support
 * it. So components set the size of an image.
 */
const getDensity = ({ width, height }) =>
  Math.min(width * height > 40_000 ? 2 : 3, MAX_WIDTH / width);

const readSvg = (file) => {
  const svg = readFileSync(file, 'utf8');
  const [width, height] = /viewBox="\S+ \S+ (\S+) (\S+)"/.exec(svg).slice(1).map(Number);
  return { width, height, svg };
};

let total = 0;
const draw = async (folder, key, read) => {
  if (selectedKeys.length && !selectedKeys.includes(key)) return;
  const picture = read();
  const data = await sharp(toPng(picture, getDensity(picture)))
    .webp({ quality: 82, alphaQuality: 90, effort: 6 })
    .toBuffer();
  total += data.length;
  mkdirSync(new URL(`${folder}/`, target), { recursive: true });
  const name = `${key.toLowerCase().replaceAll('_', '-')}.webp`;
  writeFileSync(new URL(`${folder}/${name}`, target), data);
};

for (const file of readdirSync(source, { recursive: true })) {
  const url = new URL(file, source);
  const [folder, name] = file.split(/[\\/.]/);
  if (file.endsWith('.svg')) {
    await draw(folder, name.toUpperCase().replaceAll('-', '_'), () => readSvg(url));
  } else if (file.endsWith('.mjs') && file !== 'kit.mjs') {
    const { pictures } = await import(url);
    for (const [key, picture] of Object.entries(pictures)) await draw(folder, key, () => picture);
  }
}
console.log(`Drawn: ${Math.round(total / 1024)} kB`);
