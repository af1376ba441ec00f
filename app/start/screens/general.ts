import type { ScreenTable } from './ScreenTable';

export const generalScreens = {
  ADDITIONAL_INFO: () => import('#/pages/general/additional-info'),
  APP_FEEDBACK: () => import('#/pages/general/app-feedback'),
  BAGGAGE_POLICY: () => import('#/pages/general/baggage-policy'),
  LOADING_PAGE: () => import('#/pages/general/loading-page'),
  SELECT_MODAL: () => import('#/pages/general/select-modal'),
  PASSPORT_SCANNER: () => import('#/pages/general/scanner/PassportScanner'),
  VISA_SCANNER: () => import('#/pages/general/scanner/VisaScanner'),
  CARD_SCANNER: () => import('#/pages/general/scanner/CardScanner'),
} satisfies ScreenTable;
