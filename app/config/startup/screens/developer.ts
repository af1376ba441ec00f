import type { ScreenTable } from './ScreenTable';

/** What a release build leaves out. */
export const developerScreens: ScreenTable = __DEV__
  ? {
      PAGE_LIST: () => import('#/pages/page-list'),
      STORYBOOK: () => import('#/pages/storybook'),
    }
  : {};
