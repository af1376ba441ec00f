import { PageComponent } from '#/components/page/PageComponent';
import { colors } from '#/config/theme';

import { HomePages } from './HomePages';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    HOME: NoProps;
  }
}

/** The screen HOME, the first tab: what comes next for the traveller. */
export default class Home extends PageComponent {
  static navigatorStyle = {
    drawUnderNavBar: true,
    navBarTransparent: true,
    statusBarColor: colors.TRANSPARENT,
  };

  pageName = 'Home';
  Content = HomePages;
}
