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

interface ScreenDeclarations {
  navigatorStyle?: {
    navBarHidden?: boolean;
    drawUnderNavBar?: boolean;
    navBarTransparent?: boolean;
    navBarBackgroundColor?: string;
    statusBarColor?: string;
    statusBarStyle?: 'dark';
  };
  navigatorOptions?: { title?: string; rightButtons?: TopBarOptions['rightButtons'] };
  navigatorButtons?: TopBarOptions | ((props: PassProps) => TopBarOptions);
  options?: ScreenOptions | ((props: PassProps) => ScreenOptions);
}

export interface ScreenProperties extends GlobalAppState {
  componentId: string;
  pageName: string;
}

export type Screen = ComponentType<PassProps & ScreenProperties> & ScreenDeclarations;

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

export const getScreenOptions = (screen: ScreenDeclarations, props: PassProps): ScreenOptions => {
  const { options } = screen;
  if (typeof options === 'function') return options(props);
  return options ?? buildOptions(screen, props);
};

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
