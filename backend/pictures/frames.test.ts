/*
 * Checks how a frame is chosen for an image's proportions, both at the ends of the list and
 * between its entries.
 */
import { getFrameForSize, getFrames } from './frames';

/**
 * This drawing has no entry of its own, so the default frames are tested.
 */
const frames = getFrames('places/beach');

test.each([
  ['a phone', 390, 624, [0, 0, 1000, 1600]],
  ['a taller phone', 390, 844, [0, 0, 1000, 1600]],
  ['a circle', 80, 80, [200, 480, 600, 600]],
  ['a thin strip', 390, 60, [-212, 552, 1424, 420]],
])('%s has its own frame', (_shape, width, height, frame) => {
  expect(getFrameForSize(frames, width, height)).toEqual(frame);
});

// These shapes fall between listed frames, so the result must be interpolated.
test.each([400, 250, 190, 130])('an image of 390 by %i has a frame in the same shape', (height) => {
  const [, , across, down] = getFrameForSize(frames, 390, height);
  expect(across / down).toBeCloseTo(390 / height);
});
