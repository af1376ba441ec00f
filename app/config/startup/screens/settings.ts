/*
 * Loaders for the pages of settings, travel document help, promotions, contact and web content.
 */
import type { ScreenTable } from './ScreenTable';

/**
 * The annotation makes every entry optional for code that reads this table, while `satisfies`
 * would keep the exact keys.
 */
export const settingsScreens: ScreenTable = {
  MY_PROFILE_PASSPORT_HELP: () => import('#/pages/travel-document-help/PassportHelp'),
  MY_PROFILE_VISA_HELP: () => import('#/pages/travel-document-help/VisaHelp'),
  PRIVACY_POLICY: () => import('#/pages/privacy-policy'),
  PROMOTIONS: () => import('#/pages/promotions'),
  PROMOTIONS_DETAILS: () => import('#/pages/promotion-details'),
  // The settings screen itself is the `menu` page; the entries below open its neighbours in the
  // same folder.
  SETTINGS: () => import('#/pages/settings/menu'),
  SETTINGS_LEGAL: () => import('#/pages/settings/legal'),
  SETTINGS_LOYALTY: () => import('#/pages/settings/loyalty'),
  SETTINGS_LOYALTY_DETAILS: () => import('#/pages/settings/loyalty-details'),
  SETTINGS_NOTIFICATIONS: () => import('#/pages/settings/notifications'),
  SETTINGS_PASSENGER_DETAILS: () => import('#/pages/settings/passenger-details'),
  SETTINGS_STOREFRONT: () => import('#/pages/settings/storefront'),
  SUBMENU_CONTACT: () => import('#/pages/contact'),
  SUBMENU_FAQ: () => import('#/pages/faq'),
  WEB_VIEW: () => import('#/pages/web-view'),
};
