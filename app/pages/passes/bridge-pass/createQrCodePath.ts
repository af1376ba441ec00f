import { toQR } from 'toqr';

/**
 * The white space that scanners need around a code, in modules. A module is one square of the code.
 */
const MARGIN = 4;

interface QrCodePath {
  size: number;
  path: string;
}

export const createQrCodePath = (text: string): QrCodePath => {
  const modules = toQR(text);
  const side = Math.sqrt(modules.length);
  const path = Array.from(modules, (isDark, index) =>
    isDark ? `M${(index % side) + MARGIN} ${Math.floor(index / side) + MARGIN}h1v1h-1z` : '',
  ).join('');
  return { size: side + 2 * MARGIN, path };
};
