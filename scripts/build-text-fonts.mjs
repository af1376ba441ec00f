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

for (const weight of weights) {
  const name = `Inter_${weight}`;
  const whole = readFileSync(require.resolve(`@expo-google-fonts/inter/${weight}/${name}.ttf`));
  for (const [ending, targetFormat] of Object.entries({ ttf: 'sfnt', woff2: 'woff2' })) {
    const cut = await subsetFont(whole, letters, { keepFeatures, targetFormat });
    writeFileSync(new URL(`${name}.${ending}`, folders[ending]), cut);
    console.log(`${name}.${ending}: ${Math.round(cut.length / 1024)} kB`);
  }
}
