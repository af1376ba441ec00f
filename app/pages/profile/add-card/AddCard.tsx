import type { ComponentProps } from 'react';

import { PageComponent } from '#/components/page/PageComponent';
import { createTopBar } from '#/config/createTopBar';

import { AddCardPage } from './AddCardPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ADD_CARD: NoProps;
  }
}

export default class AddCard extends PageComponent<ComponentProps<typeof AddCardPage>> {
  static navigatorOptions = createTopBar({
    title: 'NATIVE_MY_PAYMENT_METHODS_ADD_CARD',
    showClose: true,
  });

  pageName = 'addCard';
  Content = AddCardPage;
}
