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

interface OpeningOptions {
  title?: string;
  titleStyle?: TitleOptions;
  navigatorButtons?: TopBarOptions;
  topBarColor?: string;
  /** If undefined, the screen's own code decides. The default is a visible bar. */
  topBarVisible?: boolean;
  topBarTransparent?: boolean;
  modalPresentationStyle?: ModalPresentationStyle;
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

const buildOptions = (opening: ModalOptions, titleStyle?: TitleOptions): ScreenOptions => {
  const { statusBar, topBar } = opening.topBarTransparent
    ? transparent
    : colored(opening.topBarColor, opening.statusBarColor);
  return {
    modalPresentationStyle: opening.modalPresentationStyle ?? 'fullScreen',
    statusBar,
    topBar: {
      visible: opening.topBarVisible,
      title: { text: opening.title || undefined, ...titleStyle },
      ...topBar,
      ...opening.navigatorButtons,
    },
  };
};

const toLayout = (
  { screen, passProps = {} }: { screen: AnyScreenName; passProps?: unknown },
  options?: ScreenOptions,
): ComponentLayout => ({ component: { name: screen, passProps: passProps as PassProps, options } });

/**
 * Opens, closes and styles screens. `componentId` is the id of a screen, or of the stack that
 * contains it.
 */
export const NavigationService = {
  showModal: <Name extends AnyScreenName>(
    opening: ScreenToOpen<Name> & ModalOptions,
  ): Promise<string> =>
    Navigation.showModal({
      stack: {
        children: [toLayout(opening, opening.options ?? buildOptions(opening, opening.titleStyle))],
      },
    }),

  showModalStack: <Name extends AnyScreenName>(
    screens: readonly ScreenToOpen<Name>[],
  ): Promise<string> =>
    Navigation.showModal({
      stack: { children: screens.map((opening) => toLayout(opening, buildOptions({}))) },
    }),

  push: <Name extends AnyScreenName>(
    componentId: string,
    opening: ScreenToOpen<Name> & OpeningOptions,
  ): Promise<string> =>
    Navigation.push(
      componentId,
      toLayout(opening, opening.options ?? buildOptions(opening, opening.titleStyle ?? fontStyle)),
    ),

  showOverlay: <Name extends AnyScreenName>(opening: ScreenToOpen<Name>): Promise<string> =>
    Navigation.showOverlay(toLayout(opening)),

  showErrorOverlay: (): Promise<string> =>
    NavigationService.showOverlay({ screen: ScreenNames.ERROR_OVERLAY }),

  dismissModal: async (componentId: string): Promise<void> => {
    try {
      await Navigation.dismissModal(componentId);
    } catch {}
  },

  dismissAllModals: (): Promise<void> => Navigation.dismissAllModals(),

  dismissOverlay: (componentId: string): Promise<void> => Navigation.dismissOverlay(componentId),

  pop: (componentId: string, count?: number): Promise<void> => Navigation.pop(componentId, count),

  popToRoot: (componentId: string): Promise<void> => Navigation.popToRoot(componentId),

  resetTo: <Name extends AnyScreenName>(
    componentId: string,
    opening: ScreenToOpen<Name>,
  ): Promise<void> => Navigation.setStackRoot(componentId, toLayout(opening)),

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

  /** Only closes the side menu, despite its name. */
  toggleDrawer: ({ componentId }: { componentId: string }): void =>
    Navigation.mergeOptions(componentId, { sideMenu: { right: { visible: false } } }),
};
