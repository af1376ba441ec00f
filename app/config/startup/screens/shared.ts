import type { ScreenTable } from './ScreenTable';

export const sharedScreens = {
  ADDITIONAL_INFO: () => import('#/pages/shared/additional-info'),
  APP_FEEDBACK: () => import('#/pages/shared/app-feedback'),
  LOADING_PAGE: () => import('#/pages/shared/loading-page'),
  SELECT_MODAL: () => import('#/pages/shared/select-modal'),
} satisfies ScreenTable;
