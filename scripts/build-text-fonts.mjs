// Cuts the files of the app's typeface to the letters that Spanish, English and the names of
// travellers need, a small part of each file. Other scripts fall back to the device's own type.
// Browsers get the same in their own, smaller format.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import subsetFont from 'subset-font';

const require = createRequire(import.meta.url);
const folders = {
  ttf: new URL('../app/static/fonts/', import.meta.url),
  woff2: new URL('../public/fonts/', import.meta.url),
};

const weights = [
  '200ExtraLight',
  '300Light',
  '300Light_Italic',
  '400Regular',
  '500Medium',
  '600SemiBold',
];

const range = (first, last) =>
  Array.from({ length: last - first + 1 }, (_, index) => String.fromCodePoint(first + index));

const letters = [
  ...range(0x20, 0x7e),
  ...range(0xa0, 0x17f),
  ...range(0x2010, 0x2027),
  ...range(0x2190, 0x2193),
  ...'€₡₲№™−×÷≈≤≥•…‹›',
].join('');

const keepFeatures = ['kern', 'mark', 'mkmk', 'ccmp', 'locl', 'calt', 'tnum', 'case'];

/** Of the family, the whole font, and the font for PostScript. */
const NAMES = [1, 4, 6];

/** An iPhone knows a font by the names within it: they become that of its file, as on Android. */
const rename = (font, name) => {
  const entry = font.indexOf('name', 'latin1');
  const start = font.readUInt32BE(entry + 8);
  const length = font.readUInt32BE(entry + 12);
  const text = Buffer.from(name, 'utf16le').swap16();
  // The new name stands behind the others, and the table behind the font.
  const table = Buffer.concat([font.subarray(start, start + length), text]);
  const [count, texts] = [table.readUInt16BE(2), table.readUInt16BE(4)];
  for (let record = 6; record < 6 + 12 * count; record += 12) {
    if (!NAMES.includes(table.readUInt16BE(record + 6))) continue;
    table.writeUInt16BE(text.length, record + 8);
    table.writeUInt16BE(length - texts, record + 10);
  }
  const renamed = Buffer.concat([font, table]);
  renamed.writeUInt32BE(font.length, entry + 8);
  renamed.writeUInt32BE(table.length, entry + 12);
  return renamed;
};

for (const weight of weights) {
  const name = `Inter_${weight}`;
  const file = require.resolve(`@expo-google-fonts/inter/${weight}/${name}.ttf`);
  const whole = rename(readFileSync(file), name);
  for (const [ending, targetFormat] of Object.entries({ ttf: 'sfnt', woff2: 'woff2' })) {
    const cut = await subsetFont(whole, letters, { keepFeatures, targetFormat });
    writeFileSync(new URL(`${name}.${ending}`, folders[ending]), cut);
    console.log(`${name}.${ending}: ${Math.round(cut.length / 1024)} kB`);
  }
}
