import type { ScreenTable } from './ScreenTable';

export const generalScreens = {
  ADDITIONAL_INFO: () => import('#/pages/general/additional-info/AdditionalInfo'),
  APP_FEEDBACK: () => import('#/pages/general/app-feedback/AppFeedback'),
  BAGGAGE_POLICY: () => import('#/pages/general/baggage-policy/BaggagePolicy'),
  LOADING_PAGE: () => import('#/pages/general/loading-page/LoadingPage'),
  SELECT_MODAL: () => import('#/pages/general/select-modal/SelectModal'),
  PASSPORT_SCANNER: () => import('#/pages/general/scanner/PassportScanner'),
  VISA_SCANNER: () => import('#/pages/general/scanner/VisaScanner'),
  CARD_SCANNER: () => import('#/pages/general/scanner/CardScanner'),
} satisfies ScreenTable;
