import { DeviceUtils } from '#/config/DeviceUtils';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import type { PlainAction } from '#/reducers/createReducer';
import type { BundleAnswer } from '#/reducers/language';
import { LanguageActionTypes } from '#/reducers/languageActionTypes';
import { rootReducer, type RootState } from '#/reducers/rootReducer';
import { ActionTypes } from '#/store/asyncActions';

import { getBuiltInBundles } from './builtInBundles';
import { type Market, resolveStorefrontAndLanguage } from './storefronts';

/** Fills the gaps of the texts that the state holds. */
export const syncBuiltInBundles = (results: BundleAnswer[]) => ({
  type: ActionTypes.SYNC_OFFLINE_MULTIPLE_BUNDLES_WITH_REHIDRATED_STORE.SUCCESS,
  results,
});

const isEmpty = (record: object): boolean => Object.keys(record).length === 0;

/** What is wrong with one kind of data costs that kind, never the start. */
async function attempt(
  state: RootState,
  createAnswer: () => Promise<PlainAction>,
): Promise<RootState> {
  try {
    return rootReducer(state, await createAnswer());
  } catch (error) {
    recordNonFatalError('Built-in data cannot be taken over', error);
    return state;
  }
}

/** The state's own market, or else that of the device's region, as far as the app offers it. */
function findMarket({ storefront, language }: RootState): Market {
  const [deviceLanguage = 'es', deviceStorefront = 'mx'] =
    /(\w\w)-(\w\w)/.exec(DeviceUtils.getDeviceLocale().toLowerCase())?.slice(1) ?? [];
  return resolveStorefrontAndLanguage(
    storefront.storefrontConfig,
    storefront.storefront || deviceStorefront,
    language.language || deviceLanguage,
  );
}

/** Completes the restored slices with what is built into the app and settles market and language. */
export async function createInitialState(restored: Partial<RootState>): Promise<RootState> {
  let state = rootReducer(restored as RootState, { type: '' });
  const builtInData = () => import('./builtInData');
  if (isEmpty(state.storefront.storefrontConfig)) {
    state = await attempt(state, async () => (await builtInData()).createStorefrontsAnswer());
  }
  const market = findMarket(state);
  if (state.country.countryContent.length === 0) {
    state = await attempt(state, async () =>
      (await builtInData()).createCountriesAnswer(market.language),
    );
  }
  if (state.airport.airportsMapModel.getAllAirports().length === 0) {
    const { requestSuccessful } = state.airport;
    state = await attempt(state, async () =>
      (await builtInData()).createAirportsAnswer(market.language),
    );
    state = { ...state, airport: { ...state.airport, requestSuccessful } };
  }
  if (isEmpty(state.language.bundles)) {
    state = await attempt(state, async () =>
      syncBuiltInBundles(await getBuiltInBundles(market.language)),
    );
  }
  return rootReducer(state, { type: LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE, ...market });
}
