const DOT_COUNT = 17;

export const ARC_HEIGHT = 22;
export const DOT_SIZE = 3;

export const dotPositions = Array.from({ length: DOT_COUNT }, (_, index) => index / (DOT_COUNT - 1))
  .filter((progress) => Math.abs(progress - 0.5) >= 0.12)
  .map((progress) => ({ progress, height: ARC_HEIGHT * (1 - (2 * progress - 1) ** 2) }));
