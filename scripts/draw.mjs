// Turns a drawing in SVG into a PNG, with the app's own type for its words.
import { Resvg } from '@resvg/resvg-js';

const typeface = ['300Light', '400Regular', '500Medium', '600SemiBold'].map(
  (weight) => new URL(`../app/static/fonts/Inter_${weight}.ttf`, import.meta.url).pathname,
);

/**
 * @param {{ width: number, height: number, svg: string }} drawing
 * @param {number} density pixels for each point of the drawing
 * @returns {Buffer}
 */
export const toPng = ({ width, height, svg }, density) =>
  new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${svg}</svg>`,
    {
      fitTo: { mode: 'zoom', value: density },
      font: { fontFiles: typeface, loadSystemFonts: false, defaultFontFamily: 'Inter_400Regular' },
    },
  )
    .render()
    .asPng();
