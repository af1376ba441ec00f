/*
 * Loaders for the pages around the profile: sign-in, registration, password recovery and cards.
 */
import type { ScreenTable } from './ScreenTable';

export const profileScreens: ScreenTable = {
  PROFILE: () => import('#/pages/profile'),
  MY_PROFILE_LOGIN: () => import('#/pages/my-profile-login'),
  WELCOME_LOGIN: () => import('#/pages/welcome-login'),
  REGISTER: () => import('#/pages/register'),
  SUCCESS_ALTIVA_SUBSCRIPTION: () => import('#/pages/club-altiva/SuccessSubscription'),
  RECOVER_PASSWORD: () => import('#/pages/recover-password'),
  // The key has to match the screen's name letter for letter, or the type check rejects it.
  TERMS_AND_CONTITIONS: () => import('#/pages/terms-and-conditions'),
  LOGIN_OVERLAY: () => import('#/pages/login-overlay'),
  ADD_CARD: () => import('#/pages/add-card'),
};
