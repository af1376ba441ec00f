import type { ScreenTable } from './ScreenTable';

type PlainPage = keyof typeof import('#/pages/settings/plain-pages/plainPages');

const plainPage = (name: PlainPage) => async () => ({
  default: (await import('#/pages/settings/plain-pages/plainPages'))[name],
});

export const settingsScreens = {
  MY_PROFILE_PASSPORT_HELP: () => import('#/pages/settings/travel-document-help/PassportHelp'),
  MY_PROFILE_VISA_HELP: () => import('#/pages/settings/travel-document-help/VisaHelp'),
  PRIVACY_POLICY: () => import('#/pages/start/privacy-policy/PrivacyPolicy'),
  PROMOTIONS: () => import('#/pages/settings/promotions/Promotions'),
  PROMOTIONS_DETAILS: () => import('#/pages/settings/promotion-details/PromotionDetails'),
  PROMOTION_LEGALS: () => import('#/pages/settings/promotions/PromotionLegals'),
  SETTINGS: () => import('#/pages/settings/menu/Settings'),
  SETTINGS_FF_BENEFITS: plainPage('FfBenefits'),
  SETTINGS_LEGAL: () => import('#/pages/settings/legal/Legal'),
  SETTINGS_LOYALTY: () => import('#/pages/settings/loyalty/Loyalty'),
  SETTINGS_LOYALTY_DETAILS: () => import('#/pages/settings/loyalty-details/LoyaltyDetails'),
  SETTINGS_NOTIFICATIONS: () => import('#/pages/settings/notifications/Notifications'),
  SETTINGS_PASSENGER_DETAILS: () => import('#/pages/settings/passenger-details/PassengerDetails'),
  SETTINGS_STOREFRONT: () => import('#/pages/settings/storefront/Storefront'),
  SUBMENU_CONTACT: () => import('#/pages/settings/contact/Contact'),
  SUBMENU_CONTACT_INFORMATION: plainPage('ContactInformation'),
  SUBMENU_FAQ: () => import('#/pages/settings/faq/FAQ'),
  SUBMENU_FEEDBACK: plainPage('Feedback'),
  SUBMENU_LEGAL: plainPage('Legal'),
  SUBMENU_PRIVACY_POLICY: plainPage('PrivacyPolicy'),
  SUBMENU_TERMS_CONDITIONS: plainPage('TermsConditions'),
  SUBMENU_TUTORIAL: plainPage('Tutorial'),
  WEB_VIEW: () => import('#/pages/general/web-view/WebView'),
} satisfies ScreenTable;
