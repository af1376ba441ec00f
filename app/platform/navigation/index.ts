export { Navigation } from './Navigation';
export { NavigationRoot } from './NavigationRoot';
export { ModalWindow } from './ModalWindow';
export { TOP_BAR_HEIGHT, useTopBarHeight } from './TopBar';
export { setOfflineStrip } from './StackFrame';
export {
  useBackPress,
  useBackToClose,
  useFirstSight,
  useHold,
  useIsOnTop,
  useIsSeen,
  useScreenEvents,
  useScreenId,
  useWhileSeen,
} from './hooks';
export { setPageLanguage } from './pageLanguage';
export type {
  BackPressListener,
  BoundScreen,
  ButtonPress,
  ScreenEvent,
  Subscription,
} from './events';
export type { ComponentLayout, RootLayout, PassProps, StackLayout } from './layout';
export type {
  BottomTabOptions,
  GlyphIcon,
  ModalPresentationStyle,
  ScreenOptions,
  StatusBarOptions,
  TitleOptions,
  TopBarButton,
  TopBarOptions,
} from './options';
export type { RegisteredScreen, ScreenComponent } from './registry';
