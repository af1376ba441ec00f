export { Navigation } from './Navigation';
export { NavigationRoot } from './NavigationRoot';
export { ModalWindow } from './ModalWindow';
export { TOP_BAR_HEIGHT, useTopBarHeight } from './TopBar';
export { setOfflineBanner } from './StackFrame';
export {
  useBackPress,
  useBackToClose,
  useImpression,
  usePreventDismiss,
  useIsOnTop,
  useIsScreenVisible,
  useScreenEvents,
  useScreenId,
  useVisibleEffect,
} from './hooks';
export { setPageLanguage } from './pageLanguage';
export type { ButtonPress } from './events';
export type { ComponentLayout, PassProps, StackLayout } from './layout';
export type {
  BottomTabOptions,
  ModalPresentationStyle,
  ScreenOptions,
  TitleOptions,
  TopBarButton,
  TopBarOptions,
} from './options';
export type { ScreenComponent } from './registry';
