import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { LanguageActionTypes } from './languageActionTypes';

export type LanguageBundle = Record<string, string>;

interface LanguageState {
  bundles: Record<string, LanguageBundle>;
  language: string;
  loading: boolean;
  languageBeingLoaded?: string;
  /** Codes of the bundles in the last response, despite the name. */
  bundlesBeingLoaded: string[];
  bundlesThatLoadedOnce: string[];
}

export interface BundleResponse {
  languageBundleCode: string;
  result?: { translations?: { translation: { code: string; copy: string } }[] };
}

type Results = ActionWith<{ results: BundleResponse[]; language: string }>;

const mergeBundle = (
  bundle: LanguageBundle = {},
  { translations = [] }: BundleResponse['result'] = {},
  onlyMissing: boolean,
): LanguageBundle => {
  let merged: LanguageBundle | undefined;
  for (const { translation } of translations) {
    const { code, copy } = translation;
    if (onlyMissing ? bundle[code] : bundle[code] === copy) continue;
    merged ??= { ...bundle };
    merged[code] = copy;
  }
  return merged ?? bundle;
};

function mergeBundles(
  state: LanguageState,
  results: BundleResponse[],
  onlyMissing: boolean,
): LanguageState {
  const bundles = { ...state.bundles };
  for (const { languageBundleCode: code, result } of results) {
    bundles[code] = mergeBundle(bundles[code], result, onlyMissing);
  }
  const isNew = Object.keys(bundles).some((code) => bundles[code] !== state.bundles[code]);
  if (onlyMissing && !isNew) return state;
  const bundlesBeingLoaded = [...new Set(results.map((entry) => entry.languageBundleCode))];
  return { ...state, bundles, bundlesBeingLoaded, loading: false };
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_MULTIPLE_LANGUAGE_BUNDLES;

export default createReducer<LanguageState>()(
  {
    bundles: {},
    language: '',
    loading: false,
    bundlesBeingLoaded: [],
    bundlesThatLoadedOnce: [],
  },
  {
    [START]: (state, { language }: ActionWith<{ language: string }>) => ({
      ...state,
      loading: true,
      languageBeingLoaded: language,
    }),
    [SUCCESS]: (state, { results, language }: Results) =>
      language === state.languageBeingLoaded ? mergeBundles(state, results, false) : state,
    [FAIL]: (state) => ({ ...state, loading: false }),

    [ActionTypes.SYNC_OFFLINE_MULTIPLE_BUNDLES_WITH_REHIDRATED_STORE.SUCCESS]: (
      state,
      { results }: Results,
    ) => mergeBundles(state, results, true),

    [LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE_AND_DATA.SUCCESS]: (
      state,
      { result }: ActionWith<{ result: { language: string } }>,
    ) => ({ ...state, language: result.language }),
    [LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE]: (
      state,
      { language }: ActionWith<{ language: string }>,
    ) => ({ ...state, language }),
  },
);
