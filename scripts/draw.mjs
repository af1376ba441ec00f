// Renders SVG as PNG, with the fonts of the app.
import { fileURLToPath } from 'node:url';

import { Resvg } from '@resvg/resvg-js';

const fontFiles = ['300Light', '400Regular', '500Medium', '600SemiBold'].map((weight) =>
  fileURLToPath(new URL(`../app/static/fonts/Inter_${weight}.ttf`, import.meta.url)),
);

/**
 * @param {{ width: number, height: number, svg: string }} image
 * @param {number} density pixels per point
 * @returns {Buffer}
 */
export const toPng = ({ width, height, svg }, density) =>
  new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${svg}</svg>`,
    {
      fitTo: { mode: 'zoom', value: density },
      font: { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Inter_400Regular' },
    },
  )
    .render()
    .asPng();
