import { metrics } from '#/config/theme';
import { getFontScale } from '#/platform/font-scale';

const MIN_WINDOW_HEIGHT = 600;
const MAX_FONT_SCALE = 1.2;

/**
 * On a low screen an expanded header would take too much space, and large text would not fit into
 * it.
 */
export const canExpandHeader = (): boolean =>
  metrics.height >= MIN_WINDOW_HEIGHT && getFontScale() <= MAX_FONT_SCALE;
