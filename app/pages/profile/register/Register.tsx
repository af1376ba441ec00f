import type { ComponentProps } from 'react';

import { PageComponent } from '#/components/page/PageComponent';
import { screenBar } from '#/config/screenBar';

import { RegisterPage } from './RegisterPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    REGISTER: NoProps;
  }
}

/** The screen REGISTER. */
export default class Register extends PageComponent<ComponentProps<typeof RegisterPage>> {
  static navigatorOptions = screenBar({ title: 'NATIVE_PAGETITLE_REGISTER', hasCross: true });

  pageName = 'register';
  Content = RegisterPage;
}
