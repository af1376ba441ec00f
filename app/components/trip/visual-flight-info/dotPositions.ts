const DOT_COUNT = 17;

/** How high the way of the aircraft is in its middle. */
export const ARC_HEIGHT = 22;
export const DOT_SIZE = 3;

/** Where its dots stand: how far along the way, and how high. None lies under the aircraft. */
export const dotPositions = Array.from({ length: DOT_COUNT }, (_, index) => index / (DOT_COUNT - 1))
  .filter((way) => Math.abs(way - 0.5) >= 0.12)
  .map((way) => ({ way, height: ARC_HEIGHT * (1 - (2 * way - 1) ** 2) }));
