import { PageComponent } from '#/config/PageComponent';
import TranslateManager from '#/config/TranslateManager';

import { MenuPage, type MenuPageProps } from './MenuPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MENU: NoProps;
  }
}

interface Props extends MenuPageProps {
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/** The side menu. It lives as long as the tabs beside it. */
export default class Menu extends PageComponent<Props> {
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_PAGETITLE_MENU') };
  }

  override pageName = 'menu';

  override render() {
    return <MenuPage {...this.props} />;
  }
}
