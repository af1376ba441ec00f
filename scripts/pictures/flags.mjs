// Round flags of all countries in app/static/seeds/countries.json, and of the market Europe.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import { place, picture } from './kit.mjs';

const { icons, aliases, width } = createRequire(import.meta.url)(
  '@iconify-json/circle-flags/icons.json',
);
const { es } = JSON.parse(
  readFileSync(new URL('../../app/static/seeds/countries.json', import.meta.url), 'utf8'),
);

const SIZE = 30;

const draw = (code) => {
  const name = code.toLowerCase();
  // A code without its own icon takes one alias step to its parent. A code with neither throws
  // here, during the import.
  const { body } = icons[name] ?? icons[aliases[name].parent];
  // Bodies are drawn `width` units wide, or 512 if the set gives no width, so the scale is then 30
  // / 512, about 0.059.
  return picture(SIZE, SIZE, place(0, 0, SIZE / (width ?? 512), body));
};

const codes = new Set(['EU', ...es.countries.map(({ country }) => country.cca2)]);

export const pictures = Object.fromEntries([...codes].map((code) => [code, draw(code)]));
