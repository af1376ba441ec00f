import type { ScreenTable } from './ScreenTable';

export const profileScreens: ScreenTable = {
  ADD_CARD: () => import('#/pages/add-card'),
};
