import { createSelector } from 'reselect';

import { ScreenNames } from '#/config/ScreenNames';
import type { ScreenWithoutProps } from '#/config/ScreenProps';
import type { GlyphName } from '#/config/theme';
import type { KeyEnding } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { UrlsManager } from '#/services/website/UrlsManager';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

import { openFeedbackForm } from './openFeedbackForm';

export const menuSectionsTypes = {
  MAIN: 'MAIN',
  TRIP_INFORMATION: 'TRIP_INFORMATION',
  HELP: 'HELP',
  SETTINGS: 'SETTINGS',
  CHAT_BOT: 'CHAT_BOT',
} as const;

export type MenuSection = Exclude<keyof typeof menuSectionsTypes, 'CHAT_BOT'>;

export const menuItemsTypes = {
  GROUP_TITLE: 'GROUP_TITLE',
  SECTION_LINK: 'SECTION_LINK',
  SECTION_HEADER: 'SECTION_HEADER',
  SECTION_ITEM: 'SECTION_ITEM',
  CHAT_BOT: 'CHAT_BOT',
} as const;

interface Entry {
  /** Identifies the entry in its list and in analytics. */
  copy: string;
}

interface TitledEntry extends Entry {
  title: string;
}

interface Glyph {
  icon: GlyphName;
  iconSize: number;
}

interface GroupTitle extends TitledEntry {
  type: typeof menuItemsTypes.GROUP_TITLE;
}

export interface SectionChange extends TitledEntry, Glyph {
  type: typeof menuItemsTypes.SECTION_LINK | typeof menuItemsTypes.SECTION_HEADER;
  section: MenuSection;
}

type MenuTarget =
  { path: ScreenWithoutProps } | { url: string | undefined } | { callback: () => void };

export type SectionItem = TitledEntry &
  Partial<Glyph> & {
    type: typeof menuItemsTypes.SECTION_ITEM;
    subtitle?: string;
    target: MenuTarget;
  };

export interface ChatBotItem extends Entry, Glyph {
  type: typeof menuItemsTypes.CHAT_BOT;
  text: readonly string[];
  intents: readonly string[];
}

export type MenuItem = GroupTitle | SectionChange | SectionItem;

export type MenuItems = Record<MenuSection, MenuItem[]> & { CHAT_BOT: ChatBotItem };

type MenuKey = KeyEnding<'NATIVE_'>;

const translate = (key: MenuKey): string => TranslateManager.get(`NATIVE_${key}`);

const groupTitle = (copy: string, key: MenuKey): GroupTitle => ({
  type: menuItemsTypes.GROUP_TITLE,
  copy,
  title: translate(key),
});

type SubSection = Exclude<MenuSection, 'MAIN'>;

const link = (section: SubSection): SectionChange => ({
  type: menuItemsTypes.SECTION_LINK,
  copy: `MENU_ITEM_${section}`,
  title: translate(`MENU_ITEM_${section}`),
  icon: 'CHEVRON_RIGHT',
  iconSize: 15,
  section,
});

const header = (section: SubSection): SectionChange => ({
  type: menuItemsTypes.SECTION_HEADER,
  copy: `MENU_SECTION_HEADER_${section}`,
  title: translate(`MENU_SECTION_HEADER_${section}`),
  icon: 'ARROW_BACK',
  iconSize: 18,
  section: menuSectionsTypes.MAIN,
});

const item = (
  copy: string,
  key: MenuKey,
  glyph: [icon: GlyphName, iconSize: number] | null,
  target: MenuTarget,
): SectionItem => ({
  type: menuItemsTypes.SECTION_ITEM,
  copy,
  title: translate(key),
  ...(glyph && { icon: glyph[0], iconSize: glyph[1] }),
  target,
});

const { TRIP_INFORMATION, HELP, SETTINGS } = menuSectionsTypes;

const buildMenu = (language: string, storefront: string): MenuItems => {
  const urls = UrlsManager.getInstance();
  return {
    MAIN: [
      groupTitle('MENU_GROUP_TITLE_1', 'MENU_ITEM_BOOK_WITH_QV'),
      item('MENU_ITEM_PROMO', 'MENU_ITEM_PROMO', ['TICKET', 24], { path: ScreenNames.PROMOTIONS }),
      // Without an icon, the row shows the logo of the loyalty program.
      item('MENU_ITEM_CLUB_ALTIVA', 'MENU_ITEM', null, {
        url: urls.resolveRiviDidazoUrl(language, storefront),
      }),
      item('MENU_ITEM_HOLVISTA', 'MENU_ITEM_HOLVISTA', ['HOLVISTA', 26], {
        url: urls.resolveHolvistaUrl(language, storefront),
      }),
      item('MENU_ITEM_TRIP_EXTRAS', 'MENU_ITEM_TRIP_EXTRAS', ['TRIP_EXTRAS', 24], {
        url: urls.resolveTripExtrasUrl(language, storefront),
      }),
      item('MENU_ITEM_FLEXIBILITY', 'MENU_ITEM_FLEXIBILITY', ['TRANSIT_EXCHANGE', 24], {
        url: urls.resolveFlexibilityUrl(language, storefront),
      }),
      groupTitle('MENU_GROUP_TITLE_2', 'MENU_ITEM_MORE_OPTIONS'),
      link(TRIP_INFORMATION),
      link(HELP),
      link(SETTINGS),
    ],
    TRIP_INFORMATION: [
      header(TRIP_INFORMATION),
      item('MENU_ITEM_PASSENGERS', 'MENU_ITEM_PASSENGERS', ['PASSENGERS', 26], {
        url: urls.resolvePassengersUrl(language, storefront),
      }),
      item(
        'MIGRATION_DOCS_COUNTRY_TITLE_DEFAULT',
        'MIGRATION_DOCS_COUNTRY_TITLE_DEFAULT',
        ['TRAVEL_DOCUMENTS', 26],
        { url: urls.resolveTravelDocumentsUrl(language, storefront) },
      ),
      item(
        'BOOKING_PAX_INFO_FORM_SUBTITLE_SPECIAL_SERVICES',
        'BOOKING_PAX_INFO_FORM_SUBTITLE_SPECIAL_SERVICES',
        ['HEALTH', 26],
        { url: urls.resolveHealthAndSanitizationUrl(language, storefront) },
      ),
      item('MENU_ITEM_FARE_FAMILIES', 'MENU_ITEM_BRANDED_FARES', ['FARE_FAMILIES', 28], {
        url: urls.resolveFareFamiliesUrl(language, storefront),
      }),
      item('MENU_ITEM_BAGGAGE', 'MENU_ITEM_BAGGAGE', ['BAGGAGE', 28], {
        url: urls.resolveBaggageUrl(language, storefront),
      }),
      item('MENU_ITEM_PETS', 'MENU_ITEM_PETS', ['PETS', 26], {
        url: urls.resolvePetsUrl(language, storefront),
      }),
    ],
    HELP: [
      header(HELP),
      item('MENU_ITEM_FIND_MY_BAGGAGE', 'MENU_ITEM_BAGGAGE_TRACKING', ['BAGGAGE_TRACKING', 26], {
        url: urls.resolveMenuBaggageUrl(language),
      }),
      item('MENU_ITEM_FAQ', 'MENU_ITEM_FAQ', ['FAQ', 24], { path: ScreenNames.SUBMENU_FAQ }),
      {
        ...item('MENU_ITEM_CONTACT', 'MENU_ITEM_CONTACT', ['CONTACT', 24], {
          path: ScreenNames.SUBMENU_CONTACT,
        }),
        subtitle: translate('MENU_ITEM_CONTACT_2'),
      },
      item(
        'MENU_ITEM_COMMENTS_SUGGESTIONS',
        'MENU_ITEM_COMMENTS_SUGGESTIONS_TITLE',
        ['COMMENTS_SUGGESTIONS', 24],
        { callback: () => void openFeedbackForm(language) },
      ),
    ],
    SETTINGS: [
      header(SETTINGS),
      item('MENU_ITEM_STOREFRONT', 'PAGETITLE_SETTINGS_STOREFRONT', ['LANGUAGE_REGION', 23], {
        path: ScreenNames.SETTINGS_STOREFRONT,
      }),
      item('MENU_ITEM_NOTIFICATIONS', 'PAGETITLE_SETTINGS_NOTIFICATIONS', ['NOTIFICATIONS', 23], {
        path: ScreenNames.SETTINGS_NOTIFICATIONS,
      }),
      item('MENU_ITEM_LEGAL', 'PAGETITLE_SETTINGS_LEGAL', ['LEGAL', 23], {
        path: ScreenNames.SETTINGS_LEGAL,
      }),
      item('MENU_ITEM_ALL_SETTINGS', 'MENU_ITEM_ALL_SETTINGS', ['MORE_OPTIONS', 23], {
        path: ScreenNames.SETTINGS,
      }),
    ],
    CHAT_BOT: {
      type: menuItemsTypes.CHAT_BOT,
      copy: 'MENU_ITEM_TOVIMO_2',
      text: (['MENU_ITEM_TOVIMO_1', 'MENU_ITEM_TOVIMO_2', 'MENU_ITEM_TOVIMO_3'] as const).map(
        translate,
      ),
      icon: 'TOVIMO_2',
      iconSize: 36,
      intents: urls.resolveTovimoLinks(storefront),
    },
  };
};

export const getMenuItems = createSelector([getLanguage, getStorefront], buildMenu);
