import { Navigation } from '#/platform/navigation';

import { askToLeave } from './askToLeave';
import { NavigationService } from './NavigationService';
import { MAIN_STACK } from './tabs';

/**
 * Leads to a tab so that it can be seen: what lies over the tabs closes. Who has begun something there is asked
 * first, and may stay.
 */
export const showTab = (tabIndex: number, onShown?: () => unknown): void => {
  const show = () => {
    NavigationService.toggleDrawer({ componentId: MAIN_STACK });
    NavigationService.switchToTab(MAIN_STACK, { tabIndex });
    onShown?.();
  };
  const uncover = () => {
    show();
    void NavigationService.dismissAllModals();
  };
  const hold = Navigation.getHold();
  if (hold === 'begun') askToLeave(uncover);
  // A new version or new terms stay in front until they are answered.
  else if (hold === 'due') show();
  else uncover();
};
