import { toQR } from 'toqr';

/** Scanners need this much white around a code, in its dots. */
const MARGIN = 4;

interface QrCodePath {
  /** The width and height of the drawing, in dots. */
  size: number;
  /** Its dark dots, as the path of an SVG drawing. */
  path: string;
}

/** Draws a text as a QR code, as large as the text needs it. */
export const createQrCodePath = (text: string): QrCodePath => {
  const dots = toQR(text);
  const side = Math.sqrt(dots.length);
  const path = Array.from(dots, (isDark, index) =>
    isDark ? `M${(index % side) + MARGIN} ${Math.floor(index / side) + MARGIN}h1v1h-1z` : '',
  ).join('');
  return { size: side + 2 * MARGIN, path };
};
