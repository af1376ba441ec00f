/*
 * Renders a drawing as PNG, and as WebP by encoding that PNG again. The frame chosen for the
 * output size becomes the view box, so the visible part of a picture is decided here.
 */
import { fontFile } from '../web/fonts';
import { type Frame, getFrameForSize } from './frames';

const MAX_SIDE_PX = 2000;

const fontFiles = ['300Light', '400Regular', '500Medium', '600SemiBold'].map(fontFile);

export interface Drawing {
  width: number;
  height: number;
  content: string;
  frames?: readonly Frame[];
}

export async function drawPng(drawing: Drawing, size?: [number, number]) {
  const { width, height, content, frames = [[0, 0, width, height]] } = drawing;
  const { Resvg } = await import('@resvg/resvg-js');
  // Each side is limited on its own, so 4000 by 1000 becomes 2000 by 1000. The proportions change,
  // but `slice` then cuts off what does not fit instead of distorting the picture.
  const [outWidth, outHeight] = (size ?? [width, height]).map((side) =>
    Math.max(1, Math.min(Math.round(side), MAX_SIDE_PX)),
  ) as [number, number];
  const frame = getFrameForSize(frames, outWidth, outHeight).join(' ');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${outWidth}" height="${outHeight}" viewBox="${frame}" preserveAspectRatio="xMidYMid slice">${content}</svg>`;
  const font = { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Inter' };
  return new Resvg(svg, { font }).render().asPng();
}

/** WebP needs a quarter of the bytes or less. Use it only for clients that accept it. */
export async function drawWebp(drawing: Drawing, size?: [number, number]) {
  const [{ default: sharp }, png] = await Promise.all([import('sharp'), drawPng(drawing, size)]);
  return sharp(png).webp({ quality: 82, alphaQuality: 90 }).toBuffer();
}
