import type { ComponentProps } from 'react';

import { PageComponent } from '#/components/page/PageComponent';
import { createTopBar } from '#/config/createTopBar';

import { RegisterPage } from './RegisterPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    REGISTER: {
      /** Called with the email address of a user who is a member already. */
      onSignIn?: (email: string) => void;
    };
  }
}

export default class Register extends PageComponent<ComponentProps<typeof RegisterPage>> {
  static navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_REGISTER', showClose: true });

  pageName = 'register';
  Content = RegisterPage;
}
