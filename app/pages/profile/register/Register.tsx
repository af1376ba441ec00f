import type { ComponentProps } from 'react';

import { PageComponent } from '#/components/page/PageComponent';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';

import { RegisterPage } from './RegisterPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    REGISTER: NoProps;
  }
}

/** The screen REGISTER. */
export default class Register extends PageComponent<ComponentProps<typeof RegisterPage>> {
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_PAGETITLE_REGISTER') };
  }

  static navigatorButtons = { rightButtons: [closeNavigationButton] };

  pageName = 'register';
  Content = RegisterPage;
}
