import LanguageSelection from '#/pages/language-selection';

import type { ScreenTable } from './ScreenTable';

export const startScreens: ScreenTable = {
  ERROR_OVERLAY: () => import('#/pages/error-overlay'),
  FORCE_UPDATE: () => import('#/pages/force-update'),
  // The very first screen comes with the start's own code.
  LANGUAGE_SELECTION: async () => ({ default: LanguageSelection }),
  TOOLTIP_OVERLAY: () => import('#/pages/tooltip-overlay'),
  ONBOARDING_START: () => import('#/pages/settings/onboarding-start'),
  TUTORIAL: () => import('#/pages/tutorial/Tutorial.container'),
  TUTORIAL_START: () => import('#/pages/tutorial/TutorialStart.container'),
};
