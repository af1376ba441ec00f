import { fontFile } from '../web/fonts';

const LARGEST_SIDE = 2000;

const fontFiles = ['300Light', '400Regular', '500Medium', '600SemiBold'].map(fontFile);

export interface Drawing {
  width: number;
  height: number;
  content: string;
}

/** Draws in the asked size; a picture of another shape is cut around its middle. */
export async function drawPng({ width, height, content }: Drawing, size?: [number, number]) {
  const { Resvg } = await import('@resvg/resvg-js');
  const [outWidth, outHeight] = (size ?? [width, height]).map((side) =>
    Math.max(1, Math.min(Math.round(side), LARGEST_SIDE)),
  ) as [number, number];
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${outWidth}" height="${outHeight}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">${content}</svg>`;
  const font = { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Inter' };
  return new Resvg(svg, { font }).render().asPng();
}

/** The same picture in a quarter of the bytes or less, for those who say that they read it. */
export async function drawWebp(drawing: Drawing, size?: [number, number]) {
  const [{ default: sharp }, png] = await Promise.all([import('sharp'), drawPng(drawing, size)]);
  return sharp(png).webp({ quality: 82, alphaQuality: 90 }).toBuffer();
}
