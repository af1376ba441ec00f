import type { ScreenTable } from './ScreenTable';

export const profileScreens = {
  PROFILE: () => import('#/pages/profile/tab/Profile'),
  MY_PROFILE: () => import('#/pages/profile/my-profile/MyProfile'),
  MY_PROFILE_BENEFIT_DETAIL: () => import('#/pages/profile/benefit-detail/BenefitDetail'),
  MY_PROFILE_MY_PROFILE_INFORMATION: () =>
    import('#/pages/profile/account-information/MyProfileInformation'),
  HIGHLIGHT_BENEFIT_DETAIL: () =>
    import('#/pages/profile/highlight-benefit/HighlightBenefitDetail'),
  MY_PROFILE_LOGIN: () => import('#/pages/profile/my-profile-login/Login'),
  WELCOME_LOGIN: () => import('#/pages/start/welcome-login/WelcomeLogin'),
  REGISTER: () => import('#/pages/profile/register/Register'),
  SUCCESS_ALTIVA_SUBSCRIPTION: () =>
    import('#/pages/profile/club-altiva/SuccessSubscription/SuccessSubscription'),
  RECOVER_PASSWORD: () => import('#/pages/profile/recover-password/RecoverPassword'),
  TERMS_AND_CONTITIONS: () => import('#/pages/profile/terms-and-conditions/TermsAndConditions'),
  LOGIN_OVERLAY: () => import('#/pages/profile/login-overlay/LoginOverlay'),
  ADD_CARD: () => import('#/pages/profile/add-card/AddCard'),
  MY_PROFILE_PASSENGERS_INFO: () => import('#/pages/profile/saved-travelers/SavedTravelers'),
  MY_PROFILE_PASSENGERS_INFO_PASSENGER_INFO_FORM: () =>
    import('#/pages/profile/traveler-summary/TravelerSummary'),
  MY_PROFILE_PASSENGERS_MODAL_FORM: () => import('#/pages/profile/edit-traveler/EditTraveler'),
  EDIT_CARD: () => import('#/pages/profile/edit-card/EditCard'),
  MY_PAYMENT_METHODS: () => import('#/pages/profile/wallet/MyPaymentMethods'),
} satisfies ScreenTable;
