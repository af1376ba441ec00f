import {
  type ComponentLayout,
  type ModalPresentationStyle,
  Navigation,
  type ScreenOptions,
  type PassProps,
  type TitleOptions,
  type TopBarOptions,
} from '#/platform/navigation';

import { ScreenNames } from './ScreenNames';
import type { AnyScreenName, ScreenToOpen } from './ScreenProps';
import { fontStyle, MAIN_STACK } from './tabs';
import { colors } from './theme';

/** How a screen opens, whichever it is. */
interface OpeningOptions {
  title?: string;
  titleStyle?: TitleOptions;
  navigatorButtons?: TopBarOptions;
  /** Colours the status bar too. */
  topBarColor?: string;
  /** When left out, the screen's own code decides, and a bar is shown where it says nothing. */
  topBarVisible?: boolean;
  topBarTransparent?: boolean;
  modalPresentationStyle?: ModalPresentationStyle;
  /** The screen's options as they stand; title, buttons and colours are ignored then. */
  options?: ScreenOptions;
}

interface ModalOptions extends OpeningOptions {
  statusBarColor?: string;
}

const transparent: ScreenOptions = {
  statusBar: { backgroundColor: colors.TRANSPARENT, drawBehind: true },
  topBar: { background: { color: colors.TRANSPARENT }, drawBehind: true },
};

const colored = (topBarColor?: string, statusBarColor?: string): ScreenOptions => ({
  statusBar: { backgroundColor: topBarColor || statusBarColor || undefined },
  topBar: { background: { color: topBarColor || undefined } },
});

const buildOptions = (opened: ModalOptions, titleStyle?: TitleOptions): ScreenOptions => {
  const { statusBar, topBar } = opened.topBarTransparent
    ? transparent
    : colored(opened.topBarColor, opened.statusBarColor);
  return {
    modalPresentationStyle: opened.modalPresentationStyle ?? 'fullScreen',
    statusBar,
    topBar: {
      visible: opened.topBarVisible,
      // An opener without a title leaves the one that the screen declares.
      title: { text: opened.title || undefined, ...titleStyle },
      ...topBar,
      ...opened.navigatorButtons,
    },
  };
};

const toLayout = (
  { screen, passProps = {} }: { screen: AnyScreenName; passProps?: unknown },
  options?: ScreenOptions,
): ComponentLayout => ({ component: { name: screen, passProps: passProps as PassProps, options } });

/** Opens, closes and styles screens. A `componentId` names the screen itself or the stack that holds it. */
export const NavigationService = {
  /** Opens a screen in a new stack over everything, and answers its id. */
  showModal: <Name extends AnyScreenName>(
    opened: ScreenToOpen<Name> & ModalOptions,
  ): Promise<string> =>
    Navigation.showModal({
      stack: {
        children: [toLayout(opened, opened.options ?? buildOptions(opened, opened.titleStyle))],
      },
    }),

  /** Opens screens over one another in a new stack; the last one shows. */
  showModalStack: <Name extends AnyScreenName>(
    screens: readonly ScreenToOpen<Name>[],
  ): Promise<string> =>
    Navigation.showModal({
      stack: { children: screens.map((opened) => toLayout(opened, buildOptions({}))) },
    }),

  /** Opens a screen on top of the stack that holds `componentId`, and answers its id. */
  push: <Name extends AnyScreenName>(
    componentId: string,
    opened: ScreenToOpen<Name> & OpeningOptions,
  ): Promise<string> =>
    Navigation.push(
      componentId,
      toLayout(opened, opened.options ?? buildOptions(opened, opened.titleStyle ?? fontStyle)),
    ),

  /** Lays a screen over everything; no touch reaches what lies behind it. */
  showOverlay: <Name extends AnyScreenName>(opened: ScreenToOpen<Name>): Promise<string> =>
    Navigation.showOverlay(toLayout(opened)),

  showErrorOverlay: (): Promise<string> =>
    NavigationService.showOverlay({ screen: ScreenNames.ERROR_OVERLAY }),

  /** Closes the modal that holds the screen. Nothing happens when none does. */
  dismissModal: async (componentId: string): Promise<void> => {
    try {
      await Navigation.dismissModal(componentId);
    } catch {
      // It has closed already.
    }
  },

  dismissAllModals: (): Promise<void> => Navigation.dismissAllModals(),

  dismissOverlay: (componentId: string): Promise<void> => Navigation.dismissOverlay(componentId),

  /** Goes back by one screen, or by as many as said. */
  pop: (componentId: string, count?: number): Promise<void> => Navigation.pop(componentId, count),

  popToRoot: (componentId: string): Promise<void> => Navigation.popToRoot(componentId),

  /** Makes a screen the only one of the stack that holds `componentId`. */
  resetTo: <Name extends AnyScreenName>(
    componentId: string,
    opened: ScreenToOpen<Name>,
  ): Promise<void> => Navigation.setStackRoot(componentId, toLayout(opened)),

  switchToTab: (id: string = MAIN_STACK, { tabIndex }: { tabIndex: number }): void =>
    Navigation.mergeOptions(id, { bottomTabs: { currentTabIndex: tabIndex } }),

  setTitle: (
    componentId: string,
    { title, params }: { title: string; params?: TopBarOptions },
  ): void =>
    Navigation.mergeOptions(componentId, {
      topBar: { title: { text: title, ...fontStyle }, ...params },
    }),

  setButtons: (componentId: string, topBar: TopBarOptions): void =>
    Navigation.mergeOptions(componentId, { topBar }),

  setStyle: (
    componentId: string,
    {
      navBarBackgroundColor,
      statusBarColor,
    }: { navBarBackgroundColor?: string; statusBarColor?: string },
  ): void =>
    Navigation.mergeOptions(componentId, {
      topBar: { background: { color: navBarBackgroundColor } },
      statusBar: { backgroundColor: statusBarColor },
    }),

  openDrawer: ({ componentId }: { componentId: string }): void =>
    Navigation.mergeOptions(componentId, { sideMenu: { right: { visible: true } } }),

  /** Closes the side menu; it never opens it. */
  toggleDrawer: ({ componentId }: { componentId: string }): void =>
    Navigation.mergeOptions(componentId, { sideMenu: { right: { visible: false } } }),
};
