import type { ComponentProps } from 'react';

import { PageComponent } from '#/components/page/PageComponent';
import TranslateManager from '#/config/TranslateManager';
import { closeNavigationButton } from '#/config/tabs';

import { AddCardPage } from './AddCardPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ADD_CARD: NoProps;
  }
}

/** The screen ADD_CARD. */
export default class AddCard extends PageComponent<ComponentProps<typeof AddCardPage>> {
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_MY_PAYMENT_METHODS_ADD_CARD') };
  }

  static navigatorButtons = { rightButtons: [closeNavigationButton] };

  pageName = 'addCard';
  Content = AddCardPage;
}
