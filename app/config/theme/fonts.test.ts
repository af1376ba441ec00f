import { existsSync, readFileSync } from 'node:fs';

import { fontFamilies, FALLBACK_FONT } from './fonts';

// Browsers load the fonts through the page, before any code of the app runs.
test('the page declares every font family, with a file that exists', () => {
  const page = readFileSync('public/index.html', 'utf8');
  const matches = page.matchAll(/font-family: (\S+);\s+src: (?:url\((.+?)\)|local)/g);
  const files = new Map(Array.from(matches, ([, family, file]) => [family, file]));
  expect([...files.keys()].sort()).toEqual([...Object.values(fontFamilies), FALLBACK_FONT].sort());
  const missing = [...files.values()].filter((file) => file && !existsSync(`public${file}`));
  expect(missing).toEqual([]);
});
