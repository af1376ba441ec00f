import type { ScreenTable } from './ScreenTable';

export const homeScreens = {
  HOME: () => import('#/pages/home/tab/Home'),
  MENU: () => import('#/pages/home/menu/Menu'),
} satisfies ScreenTable;
