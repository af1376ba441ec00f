/** Visible part of a drawing: left, top, width and height. */
export type Frame = readonly [number, number, number, number];

/**
 * The whole drawing, and the narrowest shape at 0.625. The square ROUND has shape 1, and BANNER
 * has about 3.39.
 */
const PHONE: Frame = [0, 0, 1000, 1600];
const ROUND: Frame = [200, 480, 600, 600];
const BANNER: Frame = [-212, 552, 1424, 420];

/** Sorted from the tallest to the widest. */
const place = (round = ROUND, banner = BANNER) => [PHONE, round, banner];
/**
 * Adds a frame of shape 1.5 between the circle and the banner. The const assertion keeps it a
 * tuple instead of an array of numbers.
 */
const cabin = (round: Frame, banner: Frame) => [PHONE, round, [0, 230, 1000, 667] as const, banner];

const FRAMES: Record<string, readonly Frame[]> = {
  'places/column': place(ROUND, [-212, 542, 1424, 420]),
  'places/clock': place([330, 480, 560, 560], [-212, 545, 1424, 420]),
  'places/rocks': place([320, 560, 480, 480]),
  'places/monterrey': place([150, 440, 680, 680]),
  'places/lima': place([180, 500, 560, 560]),
  'places/clouds': place([300, 520, 560, 560]),
  'cabins/altiva': cabin([40, 320, 700, 700], [-332, 372, 1500, 442]),
  'cabins/altiva-light': cabin([150, 330, 680, 680], [-180, 360, 1450, 428]),
  'cabins/altiva-one': cabin([180, 310, 680, 680], [-200, 360, 1450, 428]),
  'cabins/plus': cabin([110, 290, 680, 680], [-150, 330, 1450, 428]),
};

export const getFrames = (drawing: string): readonly Frame[] => FRAMES[drawing] ?? place();

export function getFrameForSize(frames: readonly Frame[], width: number, height: number): Frame {
  const shape = width / height;
  // The first frame at least as wide in shape as the image. The list must be sorted and not empty.
  // With no such frame the index is -1, which at() reads as the last one.
  const wider = frames.findIndex(([, , across, down]) => across / down >= shape);
  const to = frames.at(wider)!;
  if (wider < 1) return to;
  const from = frames[wider - 1]!;
  // Solves for the point where width over height equals shape. For 390 by 250 it is 336 / 1104.8,
  // about 0.304, giving some 851 by 545, again 1.56.
  const progress = (shape * from[3] - from[2]) / (to[2] - from[2] - shape * (to[3] - from[3]));
  const interpolate = (edge: 0 | 1 | 2 | 3) => from[edge] + (to[edge] - from[edge]) * progress;
  return [interpolate(0), interpolate(1), interpolate(2), interpolate(3)];
}
