import { existsSync, readFileSync } from 'node:fs';

import { fontFamilies, FALLBACK_FONT } from './fonts';

// A browser reads its fonts from the page, before any code of the app has loaded.
test('the page names every family, with a file that exists', () => {
  const page = readFileSync('public/index.html', 'utf8');
  const named = page.matchAll(/font-family: (\S+);\s+src: (?:url\((.+?)\)|local)/g);
  const files = new Map(Array.from(named, ([, family, file]) => [family, file]));
  expect([...files.keys()].sort()).toEqual([...Object.values(fontFamilies), FALLBACK_FONT].sort());
  const missing = [...files.values()].filter((file) => file && !existsSync(`public${file}`));
  expect(missing).toEqual([]);
});
