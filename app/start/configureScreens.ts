import type { Provider } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { pageSettings } from '#/config/pageSettings';
import { ScreenNames } from '#/config/ScreenNames';
import type { AppStore } from '#/store/asyncActions';
import { PageNames } from '#/config/pageNames';
import { waitForIdleAfterStartup, waitForPaint, waitForIdle } from '#/platform/idle';
import { Navigation } from '#/platform/navigation';

import { waitForNextScreen } from './waitForNextScreen';
import { registerScreens } from './registerScreens';

/** Registers every screen with the host. Called once, before the first root. */
export const configureScreens = (store: AppStore, StoreProvider: typeof Provider): void => {
  registerScreens(store, StoreProvider);
  // Developers open any screen from the console: NavigationService.showModal({ screen: 'PAGE_LIST' })
  if (__DEV__ || pageSettings.opensAnyScreen)
    Object.assign(globalThis, { NavigationService, store });
};

/** One after the other, so that what somebody waits for meanwhile shares the network with one file at most. */
const preload = async (names: readonly string[]): Promise<boolean> => {
  let isWhole = true;
  for (const name of names) isWhole = (await Navigation.preloadScreens([name])) && isWhole;
  return isWhole;
};

/**
 * Loads what a new phone shows before there are tabs: what the first press opens right after the first picture, and
 * the rest while that is being read, or when no press comes.
 */
export const preloadFirstScreens = async (): Promise<void> => {
  await waitForPaint();
  const nextScreen = waitForNextScreen();
  await preload([ScreenNames.PRIVACY_POLICY]);
  await Promise.race([nextScreen, waitForIdleAfterStartup()]);
  await waitForIdle();
  await preload([ScreenNames.ONBOARDING_START, ScreenNames.WELCOME_LOGIN, ScreenNames.HOME]);
};

/**
 * Loads the tabs that a thumb will press next, and what has to be there when the connection is gone. Answers
 * whether all of it is there.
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
