import type { ScreenTable } from './ScreenTable';

export const startScreens = {
  ERROR_OVERLAY: () => import('#/pages/general/error-overlay'),
  FORCE_UPDATE: () => import('#/pages/start/force-update'),
  TOOLTIP_OVERLAY: () => import('#/pages/general/tooltip-overlay'),
  ONBOARDING_START: () => import('#/pages/start/onboarding-start'),
  TUTORIAL: () => import('#/pages/start/tutorial/Tutorial'),
  TUTORIAL_START: () => import('#/pages/start/tutorial/TutorialStart'),
} satisfies ScreenTable;
