// Serves the build for browsers, compressed, on this machine only.
import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { connect } from 'node:net';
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

/** Brotli of quality 5 takes as long as gzip, and its files are a tenth smaller. */
const compressors = {
  br: (body) => brotliCompressSync(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  gzip: gzipSync,
};

/** Adds the settings that app/config/pageSettings.ts reads. */
const readPage = (folder, settings) => {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const script = `<script>norvane = ${JSON.stringify(settings)}</script>`;
  return settings ? page.replace('<head>', `$&${script}`) : page;
};

const createFileReader = (folder, settings) => {
  const cache = new Map();
  return (path, encoding) => {
    const key = `${encoding} ${path}`;
    if (cache.has(key)) return cache.get(key);
    const file = join(folder, normalize(path));
    const existing = path !== '/' && extname(path) && existsSync(file) ? file : undefined;
    if (!existing && extname(path)) return undefined;
    // Paths without a file extension open the app.
    const body = existing ? readFileSync(existing) : readPage(folder, settings);
    const type = existing ? extname(existing) : '.html';
    const isCompressed = COMPRESSED_TYPES.has(type);
    const content = {
      body: isCompressed ? compressors[encoding](body) : body,
      headers: {
        'Content-Type': TYPES[type] ?? 'application/octet-stream',
        'Cache-Control': /^\/(_expo|assets)\//.test(path)
          ? 'max-age=31536000, immutable'
          : 'no-cache',
        ...(isCompressed && { 'Content-Encoding': encoding, Vary: 'Accept-Encoding' }),
      },
    };
    cache.set(key, content);
    return content;
  };
};

/**
 * Returns undefined for invalid URLs such as "//", and for folders, so that no request ends the
 * server.
 */
const findContent = (readFile, { url = '/', headers }) => {
  const encoding = /\bbr\b/.test(headers['accept-encoding'] ?? '') ? 'br' : 'gzip';
  try {
    return readFile(decodeURIComponent(new URL(url, 'http://localhost').pathname), encoding);
  } catch {
    return undefined;
  }
};

/**
 * Serves `folder` on this machine. Port 0 takes any free port.
 * @param {string} folder
 * @param {{ airlineUrl: string }} [settings]
 * @returns {Promise<{ address: string, close: () => void }>}
 */
export const serve = (folder, port = 0, settings = undefined) => {
  const readFile = createFileReader(folder, settings);
  const server = createServer((request, response) => {
    const content = findContent(readFile, request);
    if (!content) return void response.writeHead(404).end();
    response.writeHead(200, content.headers).end(content.body);
  });
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => {
      const address = /** @type {import('node:net').AddressInfo} */ (server.address());
      resolve({ address: `http://localhost:${address.port}`, close: () => void server.close() });
    });
  });
};

const isAnswering = async (host, port) => {
  const socket = connect(port, host);
  try {
    await once(socket, 'connect');
    return true;
  } catch {
    return false;
  } finally {
    socket.destroy();
  }
};

/**
 * Returns true if another program uses the port. The server would start all the same if that
 * program listens at the other address of "localhost", which browsers may try first.
 * @param {number | string} port
 */
export const isPortTaken = async (port) => {
  const results = await Promise.all(
    ['127.0.0.1', '::1'].map((host) => isAnswering(host, Number(port))),
  );
  return results.includes(true);
};
