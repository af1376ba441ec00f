/*
 * Draws a few national flags as complete SVG documents and finds one by the end of an address.
 * Stripes come from shared helpers that stack rectangles, and the other emblems are paths laid
 * over them. The flags are built once at load, each in a coordinate system of its own, and a
 * lookup merely returns the finished string.
 */
import { entryOf } from '../jsonRecords';

/**
 * No width or height is set, only the viewBox, so a flag scales to the space it is given whatever
 * units it was drawn in.
 */
const drawing = (width: number, height: number, shapes: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${shapes}</svg>`;

const band = (colour: string, y: number, width: number, height: number): string =>
  `<path fill="${colour}" d="M0 ${y}h${width}v${height}H0z"/>`;

/**
 * The height is that of one band, not of the flag: 13 bands of 2 fill the 26 of the American flag,
 * and 5 of 4 fill the 20 of the Cuban one.
 */
const bands = (colours: readonly string[], width: number, height: number): string =>
  colours.map((colour, index) => band(colour, index * height, width, height)).join('');

/** At the size of an icon, a star of this flag is a dot. */
const stars = Array.from({ length: 15 }, (_, index) => {
  // Five stars to a row: index 7 gives column 2 and row 1, so its centre is at 8.2 and 7. The last
  // one, at 14.2 and 11, still lies inside the blue field of 16.4 by 14.
  const [column, row] = [index % 5, Math.floor(index / 5)];
  return `<circle fill="#fff" r=".9" cx="${2.2 + column * 3}" cy="${3 + row * 4}"/>`;
}).join('');

/** Flags of the countries whose papers the airline's articles tell, by their codes. */
const FLAGS: Record<string, string> = {
  us: drawing(
    39,
    26,
    bands(
      Array.from({ length: 13 }, (_, index) => (index % 2 ? '#fff' : '#b22234')),
      39,
      2,
    ) +
      band('#3c3b6e', 0, 16.4, 14) +
      stars,
  ),
  ca: drawing(
    9600,
    4800,
    `${band('#d52b1e', 0, 9600, 4800)}<path fill="#fff" d="M2400 0h4800v4800H2400zm2490 4430-45-863a95 95 0 0 1 111-98l859 151-116-320a65 65 0 0 1 20-73l941-762-212-99a65 65 0 0 1-34-79l186-572-542 115a65 65 0 0 1-73-38l-105-247-423 454a65 65 0 0 1-111-57l204-1052-327 189a65 65 0 0 1-91-27l-332-652-332 652a65 65 0 0 1-91 27l-327-189 204 1052a65 65 0 0 1-111 57l-423-454-105 247a65 65 0 0 1-73 38l-542-115 186 572a65 65 0 0 1-34 79l-212 99 941 762a65 65 0 0 1 20 73l-116 320 859-151a95 95 0 0 1 111 98l-45 863z"/>`,
  ),
  cu: drawing(
    40,
    20,
    `${bands(['#002a8f', '#fff', '#002a8f', '#fff', '#002a8f'], 40, 4)}<path fill="#cf142b" d="m0 0 17.3 10L0 20z"/><path fill="#fff" d="m5.8 6.7 .75 2.3h2.4L7 10.4l.75 2.3-1.95-1.4-1.95 1.4.75-2.3L2.65 9h2.4z"/>`,
  ),
};

/** The flag that an address ending in "flags/us.svg" means. */
export const flagAt = (path: string): string | undefined => {
  // Exactly two lowercase letters are accepted, and anything may stand before "flags/". A path
  // that does not match leads to a code that FLAGS does not hold, instead of an exception.
  const code = /flags\/([a-z]{2})\.svg$/.exec(path)?.[1] ?? '';
  return entryOf(FLAGS, code);
};
