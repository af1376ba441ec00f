import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';

import { hasNativeDriver, getAnimationDuration } from '#/components/page/motion';
import { VersionLine } from '#/components/page/VersionLine';
import { useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';

import { type MenuItems, menuItemsTypes, type MenuSection, menuSectionsTypes } from './menuItems';
import { MenuRow, type MenuRowHandlers } from './MenuRow';

const SLIDE_DURATION_MS = 300;
const WIDTH = metrics.width * 0.8;

interface Props extends MenuRowHandlers {
  menuItems: MenuItems;
  activeSection: MenuSection;
  hasDeviceToken: boolean;
}

const useSlideTransition = (activeSection: MenuSection) => {
  const [progress] = useState(() => new Animated.Value(1));
  const [currentSection, setCurrentSection] = useState(activeSection);
  const [leaving, setLeaving] = useState<MenuSection>();
  if (currentSection !== activeSection) {
    setLeaving(currentSection);
    setCurrentSection(activeSection);
  }

  useEffect(() => {
    if (!leaving) return;
    progress.setValue(0);
    const slide = Animated.timing(progress, {
      toValue: 1,
      duration: getAnimationDuration(SLIDE_DURATION_MS),
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: hasNativeDriver,
    });
    slide.start(({ finished }) => finished && setLeaving(undefined));
    return () => slide.stop();
  }, [leaving, activeSection, progress]);

  // The main list is to the left of all others.
  const side = activeSection === menuSectionsTypes.MAIN ? -WIDTH : WIDTH;
  const enteringStyle = {
    opacity: progress,
    transform: [
      { translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [side, 0] }) },
    ],
  };
  const leavingStyle = {
    opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
    transform: [
      { translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [0, -side] }) },
    ],
  };
  return { leaving, enteringStyle, leavingStyle };
};

export const MenuSections = ({ menuItems, activeSection, hasDeviceToken, ...handlers }: Props) => {
  const t = useTranslations();
  const { leaving, enteringStyle, leavingStyle } = useSlideTransition(activeSection);
  const list = useRef<View>(null);
  const hasMoved = useRef(false);

  // The pressed row disappears with its list, so the keyboard focus moves to the new list.
  useEffect(() => {
    if (hasMoved.current) list.current?.focus();
    hasMoved.current = true;
  }, [activeSection]);

  const header = menuItems[activeSection].find(
    ({ type }) => type === menuItemsTypes.SECTION_HEADER,
  );
  const renderList = (section: MenuSection) => (
    <>
      {menuItems[section].map((item) => (
        <MenuRow key={item.copy} item={item} hasDeviceToken={hasDeviceToken} {...handlers} />
      ))}
      {section === menuSectionsTypes.SETTINGS && <VersionLine />}
    </>
  );

  return (
    <View style={styles.panel}>
      <Animated.View
        key={activeSection}
        ref={list}
        role="group"
        aria-label={header && 'title' in header ? header.title : t('NATIVE_SCREEN_MENU')}
        tabIndex={-1}
        style={[styles.list, enteringStyle]}
      >
        {renderList(activeSection)}
      </Animated.View>
      {leaving && (
        <Animated.View
          key={leaving}
          aria-hidden
          pointerEvents="none"
          style={[styles.leaving, leavingStyle]}
        >
          {renderList(leaving)}
        </Animated.View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { flexGrow: 1, overflow: 'hidden' },
  // Needs no outline: the focus is here only until the user presses Tab.
  list: Platform.select({ web: { outlineStyle: 'solid', outlineWidth: 0 }, default: {} }),
  leaving: { position: 'absolute', top: 0, left: 0, right: 0 },
});
