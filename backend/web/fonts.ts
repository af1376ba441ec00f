/*
 * Serves the Inter font files from the installed package, so that pages can load them from this
 * server. The name in the address is reduced to a weight, and fontFile turns that into a path.
 */
import { readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { ApiError } from '../server/responses';
import type { Endpoint } from '../server/endpoints';

const FOLDER = dirname(require.resolve('@expo-google-fonts/inter/package.json'));

export const fontFile = (weight: string): string => join(FOLDER, weight, `Inter_${weight}.ttf`);

export const fontEndpoint: Endpoint = {
  method: 'GET',
  path: '/fonts/:name',
  access: 'open',
  async handler({ params }) {
    // Accepts three digits ending in 00 and a name in letters: "400Regular.ttf" gives
    // "400Regular". Slashes and dots can't get into the path this way.
    const weight = /^(\d00[A-Z][A-Za-z]+)\.ttf$/.exec(params.name ?? '')?.[1];
    // A file that can't be read gives undefined, so it ends in the same 404 as a malformed name.
    const bytes = weight && (await readFile(fontFile(weight)).catch(() => undefined));
    if (!bytes) throw new ApiError(404, 'FONT_UNKNOWN', 'There is no such font.', 'CONTINUE');
    return { file: { type: 'font/ttf', bytes }, headers: { 'cache-control': 'max-age=86400' } };
  },
};
