import type { TopBarButton } from '#/platform/navigation';

import { closeNavigationButton } from './tabs';
import type { TranslationKey } from './texts/translationKeys';
import TranslateManager from './TranslateManager';

interface TopBarInput {
  title?: TranslationKey;
  /** Closes the screen, which stands in a modal of its own. */
  showClose?: boolean;
}

/** What stands in the bar above a screen: its name in the app's language, and the cross. */
export const createTopBar = ({ title, showClose = false }: TopBarInput) => ({
  get title(): string | undefined {
    return title && TranslateManager.get(title);
  },
  rightButtons: showClose ? [closeNavigationButton] : (undefined as TopBarButton[] | undefined),
});
