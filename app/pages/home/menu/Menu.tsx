import { PageComponent } from '#/components/page/PageComponent';
import { createTopBar } from '#/config/createTopBar';

import { MenuPage } from './MenuPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MENU: NoProps;
  }
}

/** Stays mounted as long as the tabs. */
export default class Menu extends PageComponent {
  static navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_MENU' });

  pageName = 'menu';
  Content = MenuPage;
}
