import { useRef } from 'react';
import { View } from 'react-native';

import Link, { type LinkProps } from '#/components/controls/link/Link';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';

interface Props extends Pick<LinkProps, 'underline' | 'underlineColor' | 'icon' | 'color'> {
  /**
   * Reservation that the user is buying something for. It stays on the device after the sign-in.
   */
  pnrCode?: string;
  children: string;
}

/**
 * Lets a guest sign in during a purchase. After too many failed attempts, a tooltip at the link
 * says that the user can continue without signing in.
 */
export const PurchaseSignInLink = ({ pnrCode, children, ...linkProps }: Props) => {
  const linkRef = useRef<View>(null);
  const showTooltip = () =>
    linkRef.current?.measureInWindow(
      (_x, y) =>
        void NavigationService.showOverlay({
          screen: ScreenNames.TOOLTIP_OVERLAY,
          passProps: {
            text: TranslateManager.get('NATIVE_BOOKING_LOGIN_TOOLTIP_ERROR'),
            positionYOffset: y,
          },
        }),
    );
  const signIn = () =>
    NavigationService.showOverlay({
      screen: ScreenNames.LOGIN_OVERLAY,
      passProps: { pnrCode, onOverlayDismissCallback: showTooltip },
    });
  return (
    <View ref={linkRef} collapsable={false}>
      <Link {...linkProps} onPress={signIn}>
        {children}
      </Link>
    </View>
  );
};
