import type { ScreenTable } from './ScreenTable';

export const homeScreens: ScreenTable = {
  MENU: () => import('#/pages/home/menu'),
};
