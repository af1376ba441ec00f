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

/** Every page by its name, once pages ask for nothing that they never get. */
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

/** Registers every screen by name. Its code loads when it is first opened. */
export const registerScreens = (store: AppStore, StoreProvider: typeof Provider): void => {
  const register = (name: string, load: LoadScreen) =>
    registerComponent(name, load, store, StoreProvider);
  /** All screens but the very first may count on every text, country and airport. */
  const withWholeStore =
    (load: LoadScreen): LoadScreen =>
    async () => {
      const [screen] = await Promise.all([load(), completeStore(store)]);
      // Nobody accepts a notice without words: the screen offers another try.
      if (!canRenderAllScreens(store)) throw new Error('The texts did not load');
      return screen;
    };

  for (const [name, load] of Object.entries(screens)) {
    if (load) register(name, withWholeStore(load));
  }
  register(PageNames.ERROR_HANDLER, () => import('#/pages/general/reported-error/ReportedError'));
  // Comes with the start's own code and shows nothing that is not there from the start.
  register(ScreenNames.LANGUAGE_SELECTION, async () => ({ default: LanguageSelection }));
};
