/*
 * Describes the five bottom tabs and turns them into the stack layouts that the navigation
 * platform takes. `tabs` holds what differs from tab to tab, `bottomTab` the look they share, and
 * `getBottomTabs` merges the two. Labels are looked up at each call, so the translation store must
 * be set before; sizes and colours are fixed when the module loads.
 */
import type { BottomTabOptions, StackLayout, TopBarButton } from '#/platform/navigation';

import { DeviceUtils } from './DeviceUtils';
import { type ScreenName, ScreenNames } from './ScreenNames';
import type { TranslationKey } from './texts/translationKeys';
import { colors, fonts, IconGlyphs, metrics } from './theme';
import TranslateManager from './TranslateManager';

/** Each value is the id of the tab's stack, and also its test id. */
export const BottomTabIds = {
  HOME: 'HOME_TAB_BAR',
  MY_TRIPS: 'MY_TRIPS_TAB_BAR',
  BOOK_A_FLIGHT: 'BOOK_A_FLIGHT_TAB_BAR',
  FLIGHT_STATUS: 'FLIGHT_STATUS_TAB_BAR',
  PROFILE: 'PROFILE_TAB_BAR',
} as const;

/**
 * Has to agree with the order of `tabs`, since `getBottomTabs` keeps the order of that array.
 * `satisfies` demands a number for each key of `BottomTabIds`.
 */
export const TabIndex = {
  HOME: 0,
  MY_TRIPS: 1,
  BOOK_A_FLIGHT: 2,
  FLIGHT_STATUS: 3,
  PROFILE: 4,
} as const satisfies Record<keyof typeof BottomTabIds, number>;

/** The id of the layout with all tabs, despite its name. */
export const MAIN_STACK = 'MainStack';

/**
 * The character only shows as a picture in the icon font, so both are handed on together.
 */
export const createGlyphIcon = (character: string) => ({
  glyph: character,
  fontFamily: fonts.NORV_ICON,
});

export interface Tab {
  index: number;
  /**
   * Whether the stack shows its top bar; the tab itself is laid out either way.
   */
  visible: boolean;
  screen: ScreenName;
  label: TranslationKey;
  icon: ReturnType<typeof createGlyphIcon>;
  /**
   * Serves as the stack's id too, so it must be unique among the tabs.
   */
  testID: string;
}

export const tabs: readonly Tab[] = [
  {
    index: TabIndex.HOME,
    visible: false,
    screen: ScreenNames.HOME,
    label: 'NATIVE_TAB_LABEL_HOME',
    icon: createGlyphIcon(IconGlyphs.HOME),
    testID: BottomTabIds.HOME,
  },
  {
    index: TabIndex.MY_TRIPS,
    visible: true,
    screen: ScreenNames.MY_TRIPS,
    label: 'NATIVE_TAB_LABEL_MY_TRIPS',
    icon: createGlyphIcon(IconGlyphs.MY_TRIPS_BAG),
    testID: BottomTabIds.MY_TRIPS,
  },
  {
    index: TabIndex.BOOK_A_FLIGHT,
    visible: false,
    screen: ScreenNames.BOOKING_BOOK_A_FLIGHT,
    label: 'NATIVE_TAB_LABEL_RESERVE',
    icon: createGlyphIcon(IconGlyphs.FLIGHT_BOOK),
    testID: BottomTabIds.BOOK_A_FLIGHT,
  },
  {
    index: TabIndex.FLIGHT_STATUS,
    visible: true,
    screen: ScreenNames.FLIGHT_STATUS,
    label: 'NATIVE_TAB_LABEL_FLIGHTSTATUS',
    icon: createGlyphIcon(IconGlyphs.CLOCK),
    testID: BottomTabIds.FLIGHT_STATUS,
  },
  {
    index: TabIndex.PROFILE,
    visible: false,
    screen: ScreenNames.PROFILE,
    label: 'NATIVE_TAB_LABEL_PROFILE',
    icon: createGlyphIcon(IconGlyphs.PERSON),
    testID: BottomTabIds.PROFILE,
  },
];

/**
 * Before scaling, the size is 22 on iOS and 16 elsewhere.
 */
export const fontStyle = {
  color: colors.WHITE,
  fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
  fontSize: (DeviceUtils.isIOS ? 22 : 16) * metrics.scaleCoefficient,
};

export const bottomTab: BottomTabOptions = {
  fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
  fontSize: 10 * metrics.scaleCoefficient,
  iconColor: colors.GREY,
  selectedIconColor: colors.QV_LIGHT_BLUE,
  textColor: colors.GREY,
  selectedTextColor: colors.QV_LIGHT_BLUE,
};

/** `app/start/Main.ts` closes the screen for the id "back", and the modal for "cross". */
export const backNavigationButton: TopBarButton = {
  id: 'back',
  icon: createGlyphIcon(IconGlyphs.ARROW_LEFT_1),
};

/**
 * The spread makes a new object, so the size of 14 applies to this icon alone.
 */
export const closeNavigationButton: TopBarButton = {
  id: 'cross',
  icon: { ...createGlyphIcon(IconGlyphs.CROSS), size: 14 },
};

/**
 * `firstScreen` replaces the root of the HOME tab only; the other four keep their own `screen`.
 * Without an argument the HOME tab opens on its usual screen.
 */
export const getBottomTabs = (firstScreen: ScreenName = ScreenNames.HOME): StackLayout[] =>
  tabs.map(({ index, visible, screen, label, icon, testID }) => ({
    stack: {
      id: testID,
      options: {
        topBar: { visible },
        bottomTab: {
          ...bottomTab,
          text: TranslateManager.get(label),
          icon,
          selectedIcon: icon,
          testID,
        },
      },
      children: [{ component: { name: index === TabIndex.HOME ? firstScreen : screen } }],
    },
  }));
