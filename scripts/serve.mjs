// Serves a built page from a folder, packed, on this machine only.
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';

const TYPES = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
};
const COMPRESSED_TYPES = new Set(['.html', '.js', '.css', '.json', '.map', '.svg', '.ttf']);

/** How to pack for a browser. `br` takes a tenth less than `gzip`; this much effort costs no more time. */
const compressors = {
  br: (body) => brotliCompressSync(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  gzip: gzipSync,
};

/** The page that holds the app, with what app/config/pageSettings.ts reads. */
const readPage = (folder, settings) => {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const script = `<script>norvane = ${JSON.stringify(settings)}</script>`;
  return settings ? page.replace('<head>', `$&${script}`) : page;
};

const reader = (folder, settings) => {
  const held = new Map();
  return (path, packing) => {
    const key = `${packing} ${path}`;
    if (held.has(key)) return held.get(key);
    const file = join(folder, normalize(path));
    // Every address that is no file shows the app.
    const found = path !== '/' && extname(path) && existsSync(file) ? file : undefined;
    if (!found && extname(path)) return undefined;
    const body = found ? readFileSync(found) : readPage(folder, settings);
    const type = found ? extname(found) : '.html';
    const isPacked = COMPRESSED_TYPES.has(type);
    const answer = {
      body: isPacked ? compressors[packing](body) : body,
      headers: {
        'Content-Type': TYPES[type] ?? 'application/octet-stream',
        'Cache-Control': /^\/(_expo|assets)\//.test(path)
          ? 'max-age=31536000, immutable'
          : 'no-cache',
        ...(isPacked && { 'Content-Encoding': packing, Vary: 'Accept-Encoding' }),
      },
    };
    held.set(key, answer);
    return answer;
  };
};

/** What is no address or no file, as "//" or a folder, is not there: no request ends the server. */
const findResponse = (read, { url = '/', headers }) => {
  const packing = /\bbr\b/.test(headers['accept-encoding'] ?? '') ? 'br' : 'gzip';
  try {
    return read(decodeURIComponent(new URL(url, 'http://localhost').pathname), packing);
  } catch {
    return undefined;
  }
};

/**
 * Serves `folder` on this machine; port 0 takes a free one.
 * @param {string} folder
 * @param {{ airlineAddress: string }} [settings]
 * @returns {Promise<{ address: string, close: () => void }>}
 */
export const serve = (folder, port = 0, settings = undefined) => {
  const read = reader(folder, settings);
  const server = createServer((request, response) => {
    const answer = findResponse(read, request);
    if (!answer) return void response.writeHead(404).end();
    response.writeHead(200, answer.headers).end(answer.body);
  });
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => {
      const taken = /** @type {import('node:net').AddressInfo} */ (server.address()).port;
      resolve({ address: `http://localhost:${taken}`, close: () => void server.close() });
    });
  });
};
