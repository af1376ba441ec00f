/*
 * Serves the pictures of the site. Icons are sent as SVG and flags as files from the app; anything
 * else is drawn from the catalog, as WebP if the client accepts it and otherwise as PNG. Drawn
 * pictures are kept in a map that all requests share.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { type ApiResponse, ApiError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import { findImage } from './catalog';
import { drawPng, drawWebp } from './draw';
import { getIconSvg } from './icons';

const MAX_CACHED_IMAGES = 60;
const cachedImages = new Map<string, Uint8Array>();

/**
 * `crop` wins over `resize`, which gives just a width: 400 for a drawing of 1000 by 1600 becomes
 * 400 by 640. A missing width or 0 gives undefined, so the drawing keeps its own size.
 */
function parseSize({ query }: ApiRequest, { width, height }: { width: number; height: number }) {
  const crop = /^(\d+):(\d+)/.exec(query.get('crop') ?? '');
  if (crop) return [Number(crop[1]), Number(crop[2])] as [number, number];
  const requestedWidth = Number(/^(\d+)/.exec(query.get('resize') ?? '')?.[1]);
  return requestedWidth
    ? ([requestedWidth, (requestedWidth * height) / width] as [number, number])
    : undefined;
}

const FLAGS = join(__dirname, '../../app/static/image/flags');

const findFlag = (path: string): string | undefined => {
  const name = /flags\/([a-z]{2}\.webp)$/.exec(path)?.[1];
  const file = name && join(FLAGS, name);
  return file && existsSync(file) ? file : undefined;
};

async function serveImage(request: ApiRequest): Promise<ApiResponse> {
  const path = request.params.rest ?? '';
  if (path.endsWith('.svg')) {
    return { file: { type: 'image/svg+xml', bytes: Buffer.from(getIconSvg(path)) } };
  }
  const flag = findFlag(path);
  if (flag) return { file: { type: 'image/webp', bytes: readFileSync(flag) } };
  const drawing = findImage(path);
  if (!drawing) throw new ApiError(404, 'PICTURE_UNKNOWN', 'There is no such picture.', 'CONTINUE');
  const size = parseSize(request, drawing);
  const isWebp = request.headers.accept?.includes('image/webp') ?? false;
  // The format is part of the key, as the same path and size can be requested as both PNG and
  // WebP.
  const key = `${path}${size}${isWebp}`;
  const bytes = cachedImages.get(key) ?? (await (isWebp ? drawWebp : drawPng)(drawing, size));
  // Empties the whole cache when it is full, so it never holds more than 60 pictures.
  if (cachedImages.size >= MAX_CACHED_IMAGES) cachedImages.clear();
  cachedImages.set(key, bytes);
  return {
    file: { type: isWebp ? 'image/webp' : 'image/png', bytes },
    headers: { 'cache-control': 'max-age=86400', vary: 'accept' },
  };
}

export const imageEndpoints: Endpoint[] = [
  '/sites/default/files/*',
  '/cms/sites/default/files/*',
].map((path) => ({ method: 'GET', path, access: 'open', handler: serveImage }));
