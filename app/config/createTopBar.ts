import type { TopBarButton } from '#/platform/navigation';

import { closeNavigationButton } from './tabs';
import type { TranslationKey } from './texts/translationKeys';
import TranslateManager from './TranslateManager';

interface TopBarInput {
  title?: TranslationKey;
  showClose?: boolean;
}

export const createTopBar = ({ title, showClose = false }: TopBarInput) => ({
  get title(): string | undefined {
    return title && TranslateManager.get(title);
  },
  rightButtons: showClose ? [closeNavigationButton] : (undefined as TopBarButton[] | undefined),
});
