import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { useNextScreens } from '#/components/page/next-screens/useNextScreens';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors, fonts, IconGlyphs } from '#/config/theme';
import { getUnreadInboxMessageCount } from '#/store/appSelectors';

const NEXT_SCREENS = [ScreenNames.MENU];

/** Keeps the menu's button in the top bar; it has a mark while messages are unread. */
export const useMenuButton = (componentId: string): void => {
  const t = useTexts();
  useNextScreens(NEXT_SCREENS);
  const hasNews = useSelector(getUnreadInboxMessageCount) > 0;
  const label = t('NATIVE_SCREEN_MENU');
  const news = t('NATIVE_HOME_NEW_MESSAGES');
  useEffect(() => {
    NavigationService.setButtons(componentId, {
      rightButtons: [
        {
          id: 'sideMenu',
          icon: { glyph: IconGlyphs.LIST, fontFamily: fonts.NORV_ICON, size: 26 },
          color: colors.WHITE,
          markColor: hasNews ? colors.QV_RED : undefined,
          accessibilityLabel: hasNews ? `${label}, ${news}` : label,
        },
      ],
    });
  }, [componentId, hasNews, label, news]);
};
