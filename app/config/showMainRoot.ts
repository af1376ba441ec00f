/*
 * Replaces the navigation root with the bottom tabs and a side menu on the right.
 */
import { Navigation } from '#/platform/navigation';

import { ScreenNames } from './ScreenNames';
import { getBottomTabs, MAIN_STACK } from './tabs';

/**
 * The index counts from 0 in the order of getBottomTabs.
 */
export const showMainRoot = (currentTabIndex = 0): Promise<void> =>
  Navigation.setRoot({
    root: {
      sideMenu: {
        right: { component: { name: ScreenNames.MENU } },
        center: {
          bottomTabs: {
            id: MAIN_STACK,
            children: getBottomTabs(),
            options: { bottomTabs: { currentTabIndex } },
          },
        },
      },
    },
  });
