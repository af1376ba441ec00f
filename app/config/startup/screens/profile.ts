import type { ScreenTable } from './ScreenTable';

export const profileScreens: ScreenTable = {
  PROFILE: () => import('#/pages/profile'),
  MY_PROFILE_LOGIN: () => import('#/pages/my-profile-login'),
  WELCOME_LOGIN: () => import('#/pages/welcome-login'),
  ADD_CARD: () => import('#/pages/add-card'),
};
