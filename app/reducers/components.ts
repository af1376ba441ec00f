import type { ContentPage } from '#/services/content/contentPages';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { LanguageActionTypes } from './languageActionTypes';

interface ComponentsState {
  componentsData: Record<string, ContentPage | undefined>;
  loading: boolean;
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_CMS_CONTENT_COMPONENTS;

export default createReducer<ComponentsState>()(
  { componentsData: {}, loading: false },
  {
    [START]: (state) => ({ ...state, loading: true }),
    [SUCCESS]: (state, { result }: ActionWith<{ result?: Record<string, ContentPage> }>) => ({
      componentsData: { ...state.componentsData, ...result },
      loading: false,
    }),
    [FAIL]: (state) => ({ ...state, loading: false }),
    // Each market has its own texts and prices on the same pages.
    [LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE_AND_DATA.SUCCESS]: (state) => ({
      ...state,
      componentsData: {},
    }),
  },
);
