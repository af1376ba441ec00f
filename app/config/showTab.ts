import { Navigation } from '#/platform/navigation';

import { confirmExit } from './confirmExit';
import { NavigationService } from './NavigationService';
import { PageNames } from './pageNames';
import { ScreenNames } from './ScreenNames';
import { MAIN_STACK } from './tabs';

/** Somebody has to read these first: they tell of an error. */
const ERRORS: readonly string[] = [ScreenNames.ERROR_OVERLAY, PageNames.ERROR_HANDLER];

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
    void Navigation.dismissOverlays({ except: ERRORS });
    void NavigationService.dismissAllModals();
  };
  const leavePayment = () => {
    if (Navigation.getDismissBlocker() === 'paying') uncover();
  };
  const hold = Navigation.getDismissBlocker();
  if (hold === 'begun') confirmExit(uncover);
  // A payment goes on without them. What became of it while they were asked stands before them, and not on Home.
  else if (hold === 'paying') confirmExit(leavePayment, 'NATIVE_PAYMENT_SLOW_TEXT');
  // A new version or new terms stay in front until they are answered.
  else if (hold === 'due') show();
  else uncover();
};
