import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { useDeviceToken } from '#/components/account/useDeviceToken';
import { NavigationService } from '#/config/NavigationService';
import { colors } from '#/config/theme';
import { createGetFullUserNameSelector } from '#/store/appSelectors';
import { useBackToClose, useIsScreenVisible } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { ChatBotRow } from './ChatBotRow';
import { MenuHeader } from './MenuHeader';
import {
  type ChatBotItem,
  getMenuItems,
  type MenuSection,
  menuSectionsTypes,
  type SectionChange,
  type SectionItem,
} from './menuItems';
import { MenuSections } from './MenuSections';
import { openChatAssistant, openMenuItem } from './openMenuItem';
import { useMarketCheck } from './useMarketCheck';

const SCROLL_DELAY_MS = 100;

const getUserName = createGetFullUserNameSelector();

export const MenuPage = ({ componentId }: { componentId: string }) => {
  const dispatch = useDispatch<AppDispatch>();
  const userName = useSelector(getUserName);
  const menuItems = useSelector(getMenuItems);
  const { bottom } = useSafeAreaInsets();
  const [activeSection, setActiveSection] = useState<MenuSection>(menuSectionsTypes.MAIN);
  const deviceToken = useDeviceToken();
  const scroll = useRef<ScrollView>(null);
  useMarketCheck(dispatch);
  const isInSubmenu = activeSection !== menuSectionsTypes.MAIN;
  useBackToClose(useIsScreenVisible() && isInSubmenu, () =>
    setActiveSection(menuSectionsTypes.MAIN),
  );

  const track = (section: string, item: string) =>
    dispatch(TrackingActions.trackEventTouchMenuOption({ section, item }));

  const close = () => {
    NavigationService.toggleDrawer({ componentId });
    setActiveSection(menuSectionsTypes.MAIN);
  };

  const openItem = (item: SectionItem) => {
    track(activeSection, item.copy);
    openMenuItem(item, deviceToken);
    close();
  };

  const openChat = async ({ copy, intents }: ChatBotItem) => {
    track(menuSectionsTypes.CHAT_BOT, copy);
    await openChatAssistant(intents);
    close();
  };

  const changeSection = ({ type, section, copy }: SectionChange) => {
    setTimeout(() => scroll.current?.scrollTo({ y: 0 }), SCROLL_DELAY_MS);
    if (type === 'SECTION_LINK') track(menuSectionsTypes.MAIN, copy);
    setActiveSection(section);
  };

  return (
    <View style={styles.menu}>
      <MenuHeader userName={userName} onClose={close} />
      <ScrollView
        ref={scroll}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: 16 + bottom }]}
      >
        <MenuSections
          menuItems={menuItems}
          activeSection={activeSection}
          hasDeviceToken={deviceToken !== ''}
          onPressItem={openItem}
          onChangeSection={changeSection}
        />
        <ChatBotRow item={menuItems.CHAT_BOT} onPress={openChat} />
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: colors.WHITE },
  content: { flexGrow: 1 },
});
