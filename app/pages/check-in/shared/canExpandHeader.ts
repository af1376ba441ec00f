import { metrics } from '#/config/theme';
import { getFontScale } from '#/platform/font-scale';

const MIN_WINDOW_HEIGHT = 600;
const LARGE = 1.2;

/** On a low phone a tall head would leave no room for the page, and large letters would not fit into it. */
export const canExpandHeader = (): boolean =>
  metrics.height >= MIN_WINDOW_HEIGHT && getFontScale() <= LARGE;
