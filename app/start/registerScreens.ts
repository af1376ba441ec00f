import type { Provider } from 'react-redux';

import LanguageSelection from '#/pages/start/language-selection/LanguageSelection';
import { type ScreenName, ScreenNames } from '#/config/ScreenNames';
import type { AppStore } from '#/store/asyncActions';
import { canRenderAllScreens, completeStore } from '#/store/completeStore';
import { PageNames } from '#/config/pageNames';

import { type LoadScreen, registerComponent } from './registerComponent';
import { bookingScreens } from './screens/booking';
import { checkInScreens } from './screens/checkIn';
import { developerScreens } from './screens/developer';
import { flightStatusScreens } from './screens/flightStatus';
import { generalScreens } from './screens/general';
import { homeScreens } from './screens/home';
import { passScreens } from './screens/passes';
import { paymentScreens } from './screens/payment';
import { profileScreens } from './screens/profile';
import { settingsScreens } from './screens/settings';
import type { MissingProps } from './screens/ScreenTable';
import { startScreens } from './screens/start';
import { tripsScreens } from './screens/trips';

/** Does not compile if a page requires props that it never gets. */
type Lookup<_Missing extends never> = Readonly<Record<string, LoadScreen | undefined>>;

const tables = {
  ...startScreens,
  ...homeScreens,
  ...tripsScreens,
  ...checkInScreens,
  ...bookingScreens,
  ...passScreens,
  ...paymentScreens,
  ...flightStatusScreens,
  ...profileScreens,
  ...settingsScreens,
  ...generalScreens,
  ...developerScreens,
} satisfies Record<Exclude<ScreenName, 'LANGUAGE_SELECTION'>, LoadScreen>;

const screens: Lookup<MissingProps<typeof tables>> = tables;

export const registerScreens = (store: AppStore, StoreProvider: typeof Provider): void => {
  const register = (name: string, load: LoadScreen) =>
    registerComponent(name, load, store, StoreProvider);
  /** All screens except the first may need any text, country or airport. */
  const withCompleteStore =
    (load: LoadScreen): LoadScreen =>
    async () => {
      const [screen] = await Promise.all([load(), completeStore(store)]);
      // Without texts, the user could accept a notice without reading it. The error shows a retry
      // button instead.
      if (!canRenderAllScreens(store)) throw new Error('The texts did not load');
      return screen;
    };

  for (const [name, load] of Object.entries(screens)) {
    if (load) register(name, withCompleteStore(load));
  }
  register(PageNames.ERROR_HANDLER, () => import('#/pages/general/reported-error/ReportedError'));
  // Part of the startup code, because it is the first screen. It uses only texts that are built in.
  register(ScreenNames.LANGUAGE_SELECTION, async () => ({ default: LanguageSelection }));
};
