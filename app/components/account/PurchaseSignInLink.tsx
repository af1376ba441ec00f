import { useRef } from 'react';
import { View } from 'react-native';

import Link, { type LinkProps } from '#/components/controls/link/Link';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';

interface Props extends Pick<LinkProps, 'underline' | 'underlineColor' | 'icon' | 'color'> {
  /** The trip for which something is bought. */
  pnrCode?: string;
  children: string;
}

/**
 * Lets a guest sign in over the step of a purchase. Whoever has tried too often reads at the link that they can go on
 * without.
 */
export const PurchaseSignInLink = ({ pnrCode, children, ...look }: Props) => {
  const link = useRef<View>(null);
  const explain = () =>
    link.current?.measureInWindow(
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
      passProps: { pnrCode, onOverlayDismissCallback: explain },
    });
  return (
    <View ref={link} collapsable={false}>
      <Link {...look} onPress={signIn}>
        {children}
      </Link>
    </View>
  );
};
