import type { ScreenTable } from './ScreenTable';

export const profileScreens = {
  PROFILE: () => import('#/pages/profile/tab'),
  MY_PROFILE: () => import('#/pages/profile/my-profile'),
  MY_PROFILE_BENEFIT_DETAIL: () => import('#/pages/profile/benefit-detail'),
  MY_PROFILE_MY_PROFILE_INFORMATION: () => import('#/pages/profile/account-information'),
  HIGHLIGHT_BENEFIT_DETAIL: () => import('#/pages/profile/highlight-benefit'),
  MY_PROFILE_LOGIN: () => import('#/pages/profile/my-profile-login'),
  WELCOME_LOGIN: () => import('#/pages/start/welcome-login'),
  REGISTER: () => import('#/pages/profile/register'),
  SUCCESS_ALTIVA_SUBSCRIPTION: () => import('#/pages/profile/club-altiva/SuccessSubscription'),
  RECOVER_PASSWORD: () => import('#/pages/profile/recover-password'),
  TERMS_AND_CONTITIONS: () => import('#/pages/profile/terms-and-conditions'),
  LOGIN_OVERLAY: () => import('#/pages/profile/login-overlay'),
  ADD_CARD: () => import('#/pages/profile/add-card'),
  MY_PROFILE_PASSENGERS_INFO: () => import('#/pages/profile/saved-travelers'),
  MY_PROFILE_PASSENGERS_INFO_PASSENGER_INFO_FORM: () => import('#/pages/profile/traveler-summary'),
  MY_PROFILE_PASSENGERS_MODAL_FORM: () => import('#/pages/profile/edit-traveler'),
  EDIT_CARD: () => import('#/pages/profile/edit-card'),
  MY_PAYMENT_METHODS: () => import('#/pages/profile/wallet'),
} satisfies ScreenTable;
