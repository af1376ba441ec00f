import { createElement } from 'react';
import { Dimensions } from 'react-native';

import { backNavigationButton, closeNavigationButton, fontStyle } from '#/config/tabs';
import { colors } from '#/config/theme';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { Navigation, setOfflineBanner } from '#/platform/navigation';

import { OfflineBanner } from './OfflineBanner';

const BUTTON_LABELS: Readonly<Record<string, TranslationKey>> = {
  back: 'NATIVE_A11Y_BACK',
  cross: 'NATIVE_BUTTON_CLOSE',
  crossWithAlert: 'NATIVE_BUTTON_CLOSE',
  crossWithLoading: 'NATIVE_BUTTON_CLOSE',
  sideMenu: 'NATIVE_SCREEN_MENU',
  toSearch: 'NATIVE_A11Y_BACK',
  share: 'NATIVE_SHARE',
  exit: 'NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA_EXIT',
};

export const setHostDefaults = (): void => {
  Navigation.setDefaultOptions({
    modalPresentationStyle: 'overFullScreen',
    statusBar: { backgroundColor: colors.QV_LIGHT_BLUE },
    topBar: {
      height: 50,
      background: { color: colors.QV_LIGHT_BLUE },
      title: fontStyle,
      backButton: { icon: backNavigationButton.icon, color: colors.WHITE },
      closeButton: { icon: closeNavigationButton.icon },
    },
    sideMenu: { right: { width: Dimensions.get('window').width * 0.8 } },
    bottomTabs: {
      visible: true,
      backgroundColor: colors.WHITE,
      borderColor: colors.GREY_LIGHT_EXTRA,
      borderWidth: 0.5,
    },
  });
  // With this wrapper, the module of the banner loads only when it first renders, which is never
  // for most users.
  setOfflineBanner(() => createElement(OfflineBanner));
  Navigation.setButtonLabels((buttonId) => {
    const key = BUTTON_LABELS[buttonId];
    return key && TranslateManager.get(key);
  });
};
