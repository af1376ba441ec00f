import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import type { ContentRecord } from './contentRecord';

/** A content page: legal texts, contact, baggage policy and the like. */
export interface ContentPage {
  components: ContentRecord[];
  schemaTags?: unknown;
  googleRichSnippets?: unknown;
  pageTitle?: string;
  pathAliases?: { es?: string; en?: string };
  defaultPath?: string;
}

export interface ComponentsState {
  /** Pages by their identifier in lower case. */
  componentsData: Record<string, ContentPage | undefined>;
  loading: boolean;
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_CMS_CONTENT_COMPONENTS;

export default createReducer<ComponentsState>(
  { componentsData: {}, loading: false },
  {
    [START]: (state) => ({ ...state, loading: true }),
    [SUCCESS]: (state, { result }: ActionWith<{ result?: Record<string, ContentPage> }>) => ({
      componentsData: { ...state.componentsData, ...result },
      loading: false,
    }),
    [FAIL]: (state) => ({ ...state, loading: false }),
  },
);
