import { colors } from '#/config/theme';

import { dotPositions, DOT_SIZE } from './dotPositions';

/** Lines of almost no length: their round caps look like dots. */
const path = dotPositions
  .map(({ progress, height }) => `M${progress * 100} ${-height - DOT_SIZE / 2}h.01`)
  .join('');

/** One path for all dots, because each element makes the page slower in browsers. */
export const ArcDots = () => (
  <svg
    viewBox="0 0 100 1"
    preserveAspectRatio="none"
    style={{ position: 'absolute', bottom: -1, width: '100%', height: 1, overflow: 'visible' }}
  >
    <path
      d={path}
      stroke={colors.QV_LIGHT_BLUE}
      strokeWidth={DOT_SIZE}
      strokeLinecap="round"
      vectorEffect="non-scaling-stroke"
    />
  </svg>
);
