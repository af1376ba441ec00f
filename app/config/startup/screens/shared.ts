import type { ScreenTable } from './ScreenTable';

export const sharedScreens: ScreenTable = {
  SELECT_MODAL: () => import('#/pages/select-modal'),
};
