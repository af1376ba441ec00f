import type { Provider } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { pageSettings } from '#/config/pageSettings';
import { ScreenNames } from '#/config/ScreenNames';
import { preloadHeadingFont } from '#/config/theme/loadFonts';
import type { AppStore } from '#/store/asyncActions';
import { PageNames } from '#/config/pageNames';
import { waitForIdleAfterStartup, waitForPaint, waitForIdle } from '#/platform/idle';
import { Navigation } from '#/platform/navigation';

import { waitForNextScreen } from './waitForNextScreen';
import { registerScreens } from './registerScreens';

/** Call this once, before the first root. */
export const configureScreens = (store: AppStore, StoreProvider: typeof Provider): void => {
  registerScreens(store, StoreProvider);
  // In the console, developers can open any screen: NavigationService.showModal({ screen:
  // 'PAGE_LIST' })
  if (__DEV__ || pageSettings.opensAnyScreen)
    Object.assign(globalThis, { NavigationService, store });
};

/**
 * Loads one screen after another, so that a screen that the user opens meanwhile has to share the
 * network with only one file.
 */
const preload = async (names: readonly string[]): Promise<boolean> => {
  let isComplete = true;
  for (const name of names) isComplete = (await Navigation.preloadScreens([name])) && isComplete;
  return isComplete;
};

/**
 * On a fresh install, loads the screen that the first press opens, right after the first paint. The
 * others load while the user reads that one, or when the device is idle.
 */
export const preloadFirstScreens = async (): Promise<void> => {
  await waitForPaint();
  preloadHeadingFont();
  const nextScreen = waitForNextScreen();
  await preload([ScreenNames.PRIVACY_POLICY]);
  await Promise.race([nextScreen, waitForIdleAfterStartup()]);
  await waitForIdle();
  await preload([ScreenNames.ONBOARDING_START, ScreenNames.WELCOME_LOGIN, ScreenNames.HOME]);
};

/**
 * Loads the tabs, and the screens that must work offline. Resolves with false if some did not load.
 */
export const preloadScreens = (): Promise<boolean> =>
  preload([
    ScreenNames.HOME,
    ScreenNames.MY_TRIPS,
    ScreenNames.MY_TRIPS_FLIGHT_DETAIL,
    ScreenNames.MY_TRIPS_CHECK_IN_BOARDING_PASS,
    ScreenNames.ERROR_OVERLAY,
    PageNames.ERROR_HANDLER,
    ScreenNames.BOOKING_BOOK_A_FLIGHT,
    ScreenNames.FLIGHT_STATUS,
    ScreenNames.PROFILE,
    ScreenNames.MY_PROFILE,
    ScreenNames.MY_PROFILE_LOGIN,
    ScreenNames.PREVIOUS_TRIPS,
  ]);
