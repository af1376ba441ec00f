import type { ScreenTable } from './ScreenTable';

export const startScreens = {
  ERROR_OVERLAY: () => import('#/pages/general/error-overlay/ErrorOverlay'),
  FORCE_UPDATE: () => import('#/pages/start/force-update/ForceUpdate'),
  TOOLTIP_OVERLAY: () => import('#/pages/general/tooltip-overlay/TooltipOverlay'),
  ONBOARDING_START: () => import('#/pages/start/onboarding-start/OnboardingStart'),
  TUTORIAL: () => import('#/pages/start/tutorial/Tutorial'),
  TUTORIAL_START: () => import('#/pages/start/tutorial/TutorialStart'),
} satisfies ScreenTable;
