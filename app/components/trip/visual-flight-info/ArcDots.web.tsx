import { colors } from '#/config/theme';

import { dotPositions, DOT_SIZE } from './dotPositions';

/** Each dot is the round end of a line that is hardly there. */
const path = dotPositions
  .map(({ way, height }) => `M${way * 100} ${-height - DOT_SIZE / 2}h.01`)
  .join('');

/** One drawing, however many dots: a browser takes its time for each element of a page. */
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
