import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';

const explain = () =>
  void NavigationService.showOverlay({
    screen: ScreenNames.TOOLTIP_OVERLAY,
    passProps: { text: TranslateManager.get('NATIVE_BOOKING_LOGIN_TOOLTIP_ERROR') },
  });

/** Lets a guest sign in over the step of a purchase, or go on without. */
export const signInOverPurchase = (): Promise<string> =>
  NavigationService.showOverlay({
    screen: ScreenNames.LOGIN_OVERLAY,
    passProps: { onOverlayDismissCallback: explain },
  });
