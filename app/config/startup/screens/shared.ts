/*
 * Maps screen names to functions that import their page, so a page's code is requested only when
 * its function is called. `satisfies` checks the table while keeping its exact keys in the type.
 */
import type { ScreenTable } from './ScreenTable';

export const sharedScreens = {
  ADDITIONAL_INFO: () => import('#/pages/shared/additional-info'),
  APP_FEEDBACK: () => import('#/pages/shared/app-feedback'),
  BAGGAGE_POLICY: () => import('#/pages/shared/baggage-policy'),
  LOADING_PAGE: () => import('#/pages/shared/loading-page'),
  SELECT_MODAL: () => import('#/pages/shared/select-modal'),
  PASSPORT_SCANNER: () => import('#/pages/shared/scanner/PassportScanner'),
  VISA_SCANNER: () => import('#/pages/shared/scanner/VisaScanner'),
  CARD_SCANNER: () => import('#/pages/shared/scanner/CardScanner'),
} satisfies ScreenTable;
