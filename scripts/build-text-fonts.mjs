// Reduces the app's fonts to the characters that Spanish, English, and the names of travelers need.
// Other scripts use the device's own font. Browsers get the same fonts in the smaller format WOFF2.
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

/** Ids of the entries to rename: the family name, the full name, and the PostScript name. */
const RENAMED_ENTRIES = [1, 4, 6];

/**
 * iPhones find a font by the names inside the file, Android by the name of the file. This makes
 * them equal.
 */
const rename = (font, name) => {
  const entry = font.indexOf('name', 'latin1');
  const start = font.readUInt32BE(entry + 8);
  const length = font.readUInt32BE(entry + 12);
  const text = Buffer.from(name, 'utf16le').swap16();
  // Appends the new name to the table of names, and the table to the font.
  const table = Buffer.concat([font.subarray(start, start + length), text]);
  const [count, textOffset] = [table.readUInt16BE(2), table.readUInt16BE(4)];
  for (let record = 6; record < 6 + 12 * count; record += 12) {
    if (!RENAMED_ENTRIES.includes(table.readUInt16BE(record + 6))) continue;
    table.writeUInt16BE(text.length, record + 8);
    table.writeUInt16BE(length - textOffset, record + 10);
  }
  const renamed = Buffer.concat([font, table]);
  renamed.writeUInt32BE(font.length, entry + 8);
  renamed.writeUInt32BE(table.length, entry + 12);
  return renamed;
};

for (const weight of weights) {
  const name = `Inter_${weight}`;
  const file = require.resolve(`@expo-google-fonts/inter/${weight}/${name}.ttf`);
  const renamedFont = rename(readFileSync(file), name);
  for (const [extension, targetFormat] of Object.entries({ ttf: 'sfnt', woff2: 'woff2' })) {
    const subset = await subsetFont(renamedFont, letters, { keepFeatures, targetFormat });
    writeFileSync(new URL(`${name}.${extension}`, folders[extension]), subset);
    console.log(`${name}.${extension}: ${Math.round(subset.length / 1024)} kB`);
  }
}
