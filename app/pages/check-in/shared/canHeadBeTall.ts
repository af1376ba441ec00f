import { metrics } from '#/config/theme';
import { getLetterScale } from '#/platform/letters';

const LOW = 600;
const LARGE = 1.2;

/** On a low phone a tall head would leave no room for the page, and large letters would not fit into it. */
export const canHeadBeTall = (): boolean => metrics.height >= LOW && getLetterScale() <= LARGE;
