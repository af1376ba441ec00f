import type { ScreenTable } from './ScreenTable';

export const sharedScreens: ScreenTable = {
  ADDITIONAL_INFO: () => import('#/pages/additional-info'),
  APP_FEEDBACK: () => import('#/pages/app-feedback'),
  LOADING_PAGE: () => import('#/pages/loading-page'),
  SELECT_MODAL: () => import('#/pages/select-modal'),
};
