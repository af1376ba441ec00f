import type { ScreenName, SideScreenName } from '#/config/ScreenNames';

import type { LoadScreen } from '../registerComponent';

/** Which page stands behind a name: `HOME: () => import('#/pages/home')`. A name without a page shows the placeholder. */
export type ScreenTable = Partial<Record<ScreenName | SideScreenName, LoadScreen>>;
