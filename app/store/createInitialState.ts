import type { Reducer } from 'redux';

import { DeviceUtils } from '#/config/DeviceUtils';
import type { Market } from '#/config/Market';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import type { PlainAction } from '#/reducers/createReducer';
import { LanguageActionTypes } from '#/reducers/languageActionTypes';
import type { RootState } from '#/reducers/rootReducer';
import { normalizeStorefronts } from '#/services/content/storefrontData';
import storefronts from '#/static/seeds/storefronts.json';
import { firstTexts } from '#/static/texts/firstTexts';
import { ActionTypes } from '#/store/asyncActions';

import { setLastUpdatedTranslationsVersion } from './appActions';
import { syncBuiltInBundles, toBundles } from './content/builtInBundles';
import {
  findRegionalStorefront,
  isStorefrontAvailable,
  resolveStorefrontAndLanguage,
} from './content/storefronts';

const createStorefrontsAction = () => ({
  type: ActionTypes.RETRIEVE_STOREFRONT_CONFIG.SUCCESS,
  result: {
    storefronts: normalizeStorefronts(storefronts.storefronts),
    storeFrontsAPIResponse: storefronts,
    geoInfo: { country: 'MX' },
  },
});

const isEmpty = (record: object): boolean => Object.keys(record).length === 0;

function findMarket({ storefront, language }: RootState): Market {
  // The locale can also name a script and preferences, as in "zh-Hans-CN-u-mu-celsius", and can lack
  // a country, as in "en".
  const [, deviceLanguage = 'es', country = 'MX'] =
    /^(\w\w)(?:-(?:\w{4}-)?(\w\w))?\b/.exec(DeviceUtils.getDeviceLocale()) ?? [];
  const ownStorefront = country.toLowerCase();
  const deviceStorefront = isStorefrontAvailable(ownStorefront)
    ? ownStorefront
    : findRegionalStorefront(country.toUpperCase());
  return resolveStorefrontAndLanguage(
    storefront.storefrontConfig,
    storefront.storefront || deviceStorefront,
    language.language || deviceLanguage,
  );
}

function complete(reducer: Reducer<RootState>, restored: Partial<RootState>): RootState {
  /**
   * An error in one kind of built-in data is recorded and skips that data, so that the app still
   * starts.
   */
  const attempt = (state: RootState, createAction: () => PlainAction): RootState => {
    try {
      return reducer(state, createAction());
    } catch (error) {
      recordNonFatalError('Built-in data cannot be taken over', error);
      return state;
    }
  };
  let state = reducer(restored as RootState, { type: '' });
  if (isEmpty(state.storefront.storefrontConfig)) state = attempt(state, createStorefrontsAction);
  const market = findMarket(state);
  if (isEmpty(state.language.bundles)) {
    state = attempt(state, () => syncBuiltInBundles(toBundles(firstTexts[market.language] ?? {})));
    // Without a version, the next check for new content fetches the texts of the content service.
    state = reducer(state, setLastUpdatedTranslationsVersion(null));
  }
  return reducer(state, { type: LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE, ...market });
}

/**
 * Adds to the restored state what the first screen shows, and resolves the market and the language.
 * `completeStore` adds the other built-in data later.
 */
export function createInitialState(
  reducer: Reducer<RootState>,
  restored: Partial<RootState> = {},
): RootState {
  try {
    return complete(reducer, restored);
  } catch (error) {
    recordNonFatalError('The stored market cannot be used', error);
    const { storefront: _market, language: _texts, ...others } = restored;
    return complete(reducer, others);
  }
}
