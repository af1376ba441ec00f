/*
 * Ties the side menu's name to its page's loader.
 */
import type { ScreenTable } from './ScreenTable';

export const homeScreens = {
  MENU: () => import('#/pages/home/menu'),
} satisfies ScreenTable;
