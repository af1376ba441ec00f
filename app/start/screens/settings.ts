import type { ScreenTable } from './ScreenTable';

type PlainPage = keyof typeof import('#/pages/settings/plain-pages/plainPages');

const plainPage = (name: PlainPage) => async () => ({
  default: (await import('#/pages/settings/plain-pages/plainPages'))[name],
});

export const settingsScreens = {
  MY_PROFILE_PASSPORT_HELP: () => import('#/pages/settings/travel-document-help/PassportHelp'),
  MY_PROFILE_VISA_HELP: () => import('#/pages/settings/travel-document-help/VisaHelp'),
  PRIVACY_POLICY: () => import('#/pages/start/privacy-policy'),
  PROMOTIONS: () => import('#/pages/settings/promotions'),
  PROMOTIONS_DETAILS: () => import('#/pages/settings/promotion-details'),
  PROMOTION_LEGALS: () => import('#/pages/settings/promotions/PromotionLegals'),
  SETTINGS: () => import('#/pages/settings/menu'),
  SETTINGS_FF_BENEFITS: plainPage('FfBenefits'),
  SETTINGS_LEGAL: () => import('#/pages/settings/legal'),
  SETTINGS_LOYALTY: () => import('#/pages/settings/loyalty'),
  SETTINGS_LOYALTY_DETAILS: () => import('#/pages/settings/loyalty-details'),
  SETTINGS_NOTIFICATIONS: () => import('#/pages/settings/notifications'),
  SETTINGS_PASSENGER_DETAILS: () => import('#/pages/settings/passenger-details'),
  SETTINGS_STOREFRONT: () => import('#/pages/settings/storefront'),
  SUBMENU_CONTACT: () => import('#/pages/settings/contact'),
  SUBMENU_CONTACT_INFORMATION: plainPage('ContactInformation'),
  SUBMENU_FAQ: () => import('#/pages/settings/faq'),
  SUBMENU_FEEDBACK: plainPage('Feedback'),
  SUBMENU_LEGAL: plainPage('Legal'),
  SUBMENU_PRIVACY_POLICY: plainPage('PrivacyPolicy'),
  SUBMENU_TERMS_CONDITIONS: plainPage('TermsConditions'),
  SUBMENU_TUTORIAL: plainPage('Tutorial'),
  WEB_VIEW: () => import('#/pages/general/web-view'),
} satisfies ScreenTable;
