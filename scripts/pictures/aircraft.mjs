// Draws the noses and tails of the aircraft in the seat maps. The cabin between them is 342 points
// wide, and its walls are 6 points thick. The seat map cuts off the upper 240 points of a nose.
import { box, fade, paint, path, picture, stroke } from './kit.mjs';

const WIDTH = 375;
const HEIGHT = 510;
/**
 * The cabin is centered: its outer edges are at 16.5 and 358.5, and the middle is at 187.5.
 */
const LEFT = (WIDTH - 342) / 2;
const RIGHT = WIDTH - LEFT;
const MIDDLE = WIDTH / 2;
const wall = '#9AA5B5';

const nose = (tip, roundness) => {
  const side = HEIGHT - 30;
  // Distance of the curve's control points from the middle. A larger roundness gives a blunter
  // nose: 0.5 puts them 85.5 points away, 0.78 about 133.
  const bend = (MIDDLE - LEFT) * roundness;
  // The line is 6 points thick, so an inset of 3 puts its outer edge on the cabin's edge. It
  // starts and ends 4 points below the picture, which hides its ends where the cabin joins.
  const hull = `M${LEFT + 3} ${HEIGHT + 4}V${side}C${LEFT + 3} ${tip + 90} ${MIDDLE - bend} ${tip} ${MIDDLE} ${tip}S${RIGHT - 3} ${tip + 90} ${RIGHT - 3} ${side}V${HEIGHT + 4}`;
  const glass = tip + 46;
  // `side` is 1 or -1 and mirrors the pane at the middle, with 6 points between the two.
  const pane = (side) =>
    path(
      `M${MIDDLE + side * 3} ${glass}L${MIDDLE + side * 30} ${glass + 2}L${MIDDLE + side * 52} ${glass + 26}L${MIDDLE + side * 44} ${glass + 36}L${MIDDLE + side * 3} ${glass + 30}Z`,
      paint.ink,
    );
  return picture(
    WIDTH,
    HEIGHT,
    path(hull, paint.white, `stroke="${wall}" stroke-width="6"`),
    pane(1),
    pane(-1),
  );
};

/**
 * `length` is the y of the tip, and `span` the reach of each wing from the middle. A span over
 * 187.5 would leave the picture.
 */
const tail = (length, span) => {
  const end = length;
  const fin = end - 120;
  const hull = `M${LEFT + 3}-4V30C${LEFT + 3} ${end * 0.55} ${MIDDLE - 34} ${end - 60} ${MIDDLE} ${end}C${MIDDLE + 34} ${end - 60} ${RIGHT - 3} ${end * 0.55} ${RIGHT - 3} 30V-4`;
  const drawWing = (side) =>
    path(
      `M${MIDDLE + side * 40} ${fin - 40}L${MIDDLE + side * span} ${fin + 66}v34L${MIDDLE + side * 10} ${fin + 62}Z`,
      '#C3CBD8',
    );
  // Later shapes cover earlier ones: the wings come first, so that the hull hides their inner
  // ends.
  return picture(
    WIDTH,
    HEIGHT,
    drawWing(1),
    drawWing(-1),
    path(hull, paint.white, `stroke="${wall}" stroke-width="6"`),
    fade(14, 150, [paint.sky, paint.deep], { x: MIDDLE - 7, y: fin - 40, radius: 7 }),
    box(MIDDLE - 3, end - 14, 6, 14, paint.action, 3),
    stroke(`M${MIDDLE - 60} 40H${MIDDLE + 60}`, paint.line, 2),
  );
};

export const pictures = {
  REGIONAL_COCKPIT: nose(262, 0.5),
  REGIONAL_TAIL: tail(440, 150),
  NARROW_COCKPIT: nose(256, 0.62),
  NARROW_TAIL: tail(470, 166),
  WIDE_COCKPIT: nose(250, 0.78),
  WIDE_TAIL: tail(500, 182),
};
