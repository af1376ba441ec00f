import { PageComponent } from '#/components/page/PageComponent';
import { createTopBar } from '#/config/createTopBar';

import { MenuPage } from './MenuPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MENU: NoProps;
  }
}

export default class Menu extends PageComponent {
  static navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_MENU' });

  pageName = 'menu';
  Content = MenuPage;
}
