import type { TopBarButton } from '#/platform/navigation';

import { closeNavigationButton } from './tabs';
import type { TranslationKey } from './texts/translationKeys';
import TranslateManager from './TranslateManager';

interface ScreenBar {
  title?: TranslationKey;
  /** Closes the screen, which stands in a modal of its own. */
  hasCross?: boolean;
}

/** What stands in the bar above a screen: its name in the app's language, and the cross. */
export const screenBar = ({ title, hasCross = false }: ScreenBar) => ({
  get title(): string | undefined {
    return title && TranslateManager.get(title);
  },
  rightButtons: hasCross ? [closeNavigationButton] : (undefined as TopBarButton[] | undefined),
});
