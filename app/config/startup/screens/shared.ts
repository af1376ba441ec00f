import type { ScreenTable } from './ScreenTable';

export const sharedScreens: ScreenTable = {
  LOADING_PAGE: () => import('#/pages/loading-page'),
  SELECT_MODAL: () => import('#/pages/select-modal'),
};
