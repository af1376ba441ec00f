import type { ScreenTable } from './ScreenTable';

export const homeScreens = {
  HOME: () => import('#/pages/home/tab'),
  MENU: () => import('#/pages/home/menu'),
} satisfies ScreenTable;
