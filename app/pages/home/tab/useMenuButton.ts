import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors, fonts, IconGlyphs } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { type TopBarButton, useScreenId } from '#/platform/navigation';
import { getUnreadInboxMessageCount } from '#/store/appSelectors';

const NEXT_SCREENS = [ScreenNames.MENU];

export const getMenuButton = (hasUnreadMessages = false): TopBarButton => {
  const label = TranslateManager.get('NATIVE_SCREEN_MENU');
  return {
    id: 'sideMenu',
    icon: { glyph: IconGlyphs.LIST, fontFamily: fonts.NORV_ICON, size: 26 },
    color: colors.WHITE,
    badgeColor: hasUnreadMessages ? colors.QV_RED : undefined,
    accessibilityLabel: hasUnreadMessages
      ? `${label}, ${TranslateManager.get('NATIVE_HOME_NEW_MESSAGES')}`
      : label,
  };
};

export const useMenuButton = (): void => {
  const t = useTranslations();
  const screenId = useScreenId();
  usePreloadScreens(NEXT_SCREENS);
  const hasUnreadMessages = useSelector(getUnreadInboxMessageCount) > 0;
  const label = t('NATIVE_SCREEN_MENU');
  useEffect(() => {
    NavigationService.setButtons(screenId, { rightButtons: [getMenuButton(hasUnreadMessages)] });
  }, [screenId, hasUnreadMessages, label]);
};
