/*
 * Maps the names of overlay, update, onboarding and tutorial screens to functions that import the
 * page when called, typed as a plain `ScreenTable`.
 */
import type { ScreenTable } from './ScreenTable';

export const startScreens: ScreenTable = {
  ERROR_OVERLAY: () => import('#/pages/error-overlay'),
  FORCE_UPDATE: () => import('#/pages/force-update'),
  TOOLTIP_OVERLAY: () => import('#/pages/tooltip-overlay'),
  ONBOARDING_START: () => import('#/pages/settings/onboarding-start'),
  TUTORIAL: () => import('#/pages/tutorial/Tutorial.container'),
  TUTORIAL_START: () => import('#/pages/tutorial/TutorialStart.container'),
};
