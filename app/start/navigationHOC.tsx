import { type ComponentType, useEffect, useRef } from 'react';

import { colors } from '#/config/theme';
import {
  Navigation,
  type ScreenOptions,
  type PassProps,
  setPageLanguage,
  type TopBarOptions,
} from '#/platform/navigation';

import { hoistStatics } from './hoistStatics';
import { type GlobalAppState, withGlobalAppState } from './withGlobalAppState';

/** What a screen may declare on itself about its top bar. */
interface ScreenDeclarations {
  navigatorStyle?: {
    navBarHidden?: boolean;
    drawUnderNavBar?: boolean;
    navBarTransparent?: boolean;
    navBarBackgroundColor?: string;
    navBarTranslucent?: boolean;
    statusBarColor?: string;
    /** Dark signs, for a white page under a see-through status bar. */
    statusBarStyle?: 'dark';
  };
  /** Usually a `createTopBar`, whose title follows the language. */
  navigatorOptions?: { title?: string; rightButtons?: TopBarOptions['rightButtons'] };
  /** A function where they depend on what the opener hands over. */
  navigatorButtons?: TopBarOptions | ((props: PassProps) => TopBarOptions);
  /** In place of everything above. */
  options?: ScreenOptions | ((props: PassProps) => ScreenOptions);
}

export interface ScreenProperties extends GlobalAppState {
  componentId: string;
  /** The name under which the screen is registered. */
  pageName: string;
}

/** A screen as its page writes it, … */
export type Screen = ComponentType<PassProps & ScreenProperties> & ScreenDeclarations;

/** … and as the host draws it. */
export type HostedScreen = ComponentType<PassProps & { componentId: string }> & ScreenDeclarations;

const buildOptions = (
  { navigatorStyle = {}, navigatorOptions, navigatorButtons }: ScreenDeclarations,
  props: PassProps,
): ScreenOptions => ({
  topBar: {
    visible: !navigatorStyle.navBarHidden,
    drawBehind: navigatorStyle.drawUnderNavBar ?? false,
    background: {
      color: navigatorStyle.navBarTransparent
        ? colors.TRANSPARENT
        : (navigatorStyle.navBarBackgroundColor ?? colors.QV_LIGHT_BLUE),
      translucent: navigatorStyle.navBarTranslucent ?? false,
    },
    title: { text: navigatorOptions?.title ?? '' },
    ...(navigatorOptions?.rightButtons && { rightButtons: navigatorOptions.rightButtons }),
    ...((props.navigatorButtons as TopBarOptions | undefined) ??
      (typeof navigatorButtons === 'function' ? navigatorButtons(props) : navigatorButtons)),
  },
  statusBar: {
    backgroundColor: navigatorStyle.statusBarColor ?? colors.QV_LIGHT_BLUE,
    style: navigatorStyle.statusBarStyle,
  },
});

/** What a screen asks of the host, from what it declares on itself. */
export const getScreenOptions = (screen: ScreenDeclarations, props: PassProps): ScreenOptions => {
  const { options } = screen;
  if (typeof options === 'function') return options(props);
  return options ?? buildOptions(screen, props);
};

/** Makes a component a screen: hands it its name and the app's state, and keeps its title in the current language. */
export const navigationHOC = (Component: Screen, pageName: string): HostedScreen => {
  const ComponentWithNavigation = (props: PassProps & Omit<ScreenProperties, 'pageName'>) => {
    const { componentId, language } = props;
    const titleLanguage = useRef(language);
    useEffect(() => {
      setPageLanguage(language);
      if (titleLanguage.current !== language) Navigation.refreshOptions(componentId);
      titleLanguage.current = language;
    }, [componentId, language]);
    return <Component {...props} pageName={pageName} />;
  };
  ComponentWithNavigation.displayName = `WithNavigation(${Component.displayName ?? Component.name})`;
  return withGlobalAppState(hoistStatics(ComponentWithNavigation, Component)) as HostedScreen;
};
