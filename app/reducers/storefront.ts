import type { StorefrontMap } from '#/services/content/storefrontData';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import type { ContentRecord } from '#/services/content/contentRecord';
import { LanguageActionTypes } from './languageActionTypes';

export type { StorefrontData } from '#/services/content/storefrontData';

export type StorefrontConfig = StorefrontMap;

interface StorefrontState {
  error: ContentRecord;
  homePromos: null;
  loadingPromos: boolean;
  loadingStorefronts: boolean;
  storefront: string;
  storefrontConfig: StorefrontConfig;
  storeFrontsAPIResponse?: { storefronts?: unknown[] };
  isResolvingStorefront: boolean;
  declinedChange: string;
  /** True if the user made the last switch, not the app. */
  isChoice: boolean;
  requestSuccessful: boolean;
}

interface StorefrontsResponse {
  storefronts: StorefrontConfig;
  storeFrontsAPIResponse: { storefronts?: unknown[] };
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_STOREFRONT_CONFIG;

export default createReducer<StorefrontState>()(
  {
    error: {},
    homePromos: null,
    loadingPromos: false,
    loadingStorefronts: false,
    storefront: '',
    storefrontConfig: {},
    isResolvingStorefront: false,
    declinedChange: '',
    isChoice: false,
    requestSuccessful: false,
  },
  {
    [START]: (state) => ({ ...state, loadingStorefronts: true }),
    [SUCCESS]: (state, { result }: ActionWith<{ result: StorefrontsResponse }>) => ({
      ...state,
      loadingStorefronts: false,
      storefrontConfig: result.storefronts,
      storeFrontsAPIResponse: result.storeFrontsAPIResponse,
      requestSuccessful: true,
    }),
    [FAIL]: (state) => ({ ...state, loadingStorefronts: false, requestSuccessful: false }),

    [LanguageActionTypes.SET_IS_RESOLVING_STOREFRONT]: (
      state,
      { isResolvingStorefront }: ActionWith<{ isResolvingStorefront: boolean }>,
    ) => ({ ...state, isResolvingStorefront }),
    [LanguageActionTypes.SET_USER_DECLINED_STOREFRONT_CHANGE]: (
      state,
      { declinedChange }: ActionWith<{ declinedChange: string }>,
    ) => ({ ...state, declinedChange }),
    [LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE_AND_DATA.SUCCESS]: (
      state,
      { result }: ActionWith<{ result: { storefront: string; isChoice: boolean } }>,
    ) => ({ ...state, storefront: result.storefront, isChoice: result.isChoice }),
    [LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE]: (
      state,
      { storefront }: ActionWith<{ storefront: string }>,
    ) => ({ ...state, storefront }),
  },
);
