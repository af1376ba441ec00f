/*
 * Connects screen names with the functions that load their pages. The tables of the separate areas
 * are merged into one, and registerScreens then goes through the known names and passes each
 * loader on with the store and its provider. The loaders are only handed over here, not called.
 */
import type { Provider } from 'react-redux';
import type { Store } from 'redux';

import { ScreenNames, SideScreenNames } from '#/config/ScreenNames';
import { PageNames } from '#/store/errorQueue';

import { type LoadScreen, registerComponent } from './registerComponent';
import { bookingScreens } from './screens/booking';
import { checkInScreens } from './screens/checkIn';
import { developerScreens } from './screens/developer';
import { flightStatusScreens } from './screens/flightStatus';
import { homeScreens } from './screens/home';
import { paymentScreens } from './screens/payment';
import { profileScreens } from './screens/profile';
import type { ScreenTable } from './screens/ScreenTable';
import { settingsScreens } from './screens/settings';
import { sharedScreens } from './screens/shared';
import { startScreens } from './screens/start';
import { tripsScreens } from './screens/trips';

/**
 * If two tables had the same key, the later one would win.
 */
const screens: ScreenTable = {
  ...startScreens,
  ...homeScreens,
  ...tripsScreens,
  ...checkInScreens,
  ...bookingScreens,
  ...paymentScreens,
  ...flightStatusScreens,
  ...profileScreens,
  ...settingsScreens,
  ...sharedScreens,
  ...developerScreens,
};

const loadPlaceholder: LoadScreen = () => import('#/pages/placeholder');

/** Registers every screen by name. Its code loads when it is first opened. */
export const registerScreens = (store: Store, StoreProvider: typeof Provider): void => {
  // The values of the name lists, not their keys, are looked up in the table.
  for (const name of Object.values({ ...ScreenNames, ...SideScreenNames })) {
    registerComponent(name, screens[name] ?? loadPlaceholder, store, StoreProvider);
  }
  const loadReportedError: LoadScreen = () => import('#/pages/reported-error');
  // This name comes from the error queue and not from the two lists, so the loop doesn't cover it.
  registerComponent(PageNames.ERROR_HANDLER, loadReportedError, store, StoreProvider);
};
