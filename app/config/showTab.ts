import { Navigation } from '#/platform/navigation';

import { confirmExit } from './confirmExit';
import { NavigationService } from './NavigationService';
import { PageNames } from './pageNames';
import { ScreenNames } from './ScreenNames';
import { MAIN_STACK } from './tabs';

/** Overlays that show an error stay open until the user has read them. */
const ERROR_SCREENS: readonly string[] = [ScreenNames.ERROR_OVERLAY, PageNames.ERROR_HANDLER];

/**
 * Selects a tab and closes everything above it. If the user has unsaved changes there or is paying,
 * they have to confirm first.
 */
export const showTab = (tabIndex: number, onShown?: () => unknown): void => {
  const show = () => {
    NavigationService.toggleDrawer({ componentId: MAIN_STACK });
    NavigationService.switchToTab(MAIN_STACK, { tabIndex });
    onShown?.();
  };
  const showAndCloseModals = () => {
    show();
    void Navigation.dismissOverlays({ except: ERROR_SCREENS });
    void NavigationService.dismissAllModals();
  };
  const leavePayment = () => {
    if (Navigation.getDismissBlocker() === 'payment-running') showAndCloseModals();
  };
  const blocker = Navigation.getDismissBlocker();
  if (blocker === 'unsaved-changes') confirmExit(showAndCloseModals);
  // The payment continues in the background. If it ends while the dialog is open, its result stays
  // visible.
  else if (blocker === 'payment-running') confirmExit(leavePayment, 'NATIVE_PAYMENT_LEAVE_TEXT');
  else if (blocker === 'response-required') show();
  else showAndCloseModals();
};
