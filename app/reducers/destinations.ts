import type { DestinationInfo } from '#/services/content/sanitizers';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import type { ContentRecord } from '#/services/content/contentRecord';

type DestinationPage = ContentRecord & { codeshare: boolean; underConstruction: boolean };

interface DestinationsState {
  destinationInfo: Record<string, DestinationInfo | undefined>;
  destinationPage: DestinationPage | null;
  loadingDestination: boolean;
  articles: ContentRecord[];
  articlesConfig: { page: number; showLoadMore: boolean; tag: string; theme: string };
  destinations: ContentRecord[];
  destinationsArticle: ContentRecord;
  loadingAllDestinations: boolean;
  loadingArticle: boolean;
  loadingArticles: boolean;
  loadingTags: boolean;
  loadingTripAdvisorSubcategories: boolean;
  loadingThemes: boolean;
  loadingMonthlyLowestFares: boolean;
  searchTerm: string;
  themes: ContentRecord[];
}

const initialState: DestinationsState = {
  destinationInfo: {},
  destinationPage: null,
  loadingDestination: false,
  articles: [],
  articlesConfig: { page: -1, showLoadMore: true, tag: '', theme: '' },
  destinations: [],
  destinationsArticle: {},
  loadingAllDestinations: false,
  loadingArticle: false,
  loadingArticles: false,
  loadingTags: false,
  loadingTripAdvisorSubcategories: false,
  loadingThemes: false,
  loadingMonthlyLowestFares: false,
  searchTerm: '',
  themes: [],
};

interface DestinationInfoResult {
  airportCode: string;
  result?: DestinationInfo;
}

const addDestinationInfo = (
  state: DestinationsState,
  results: DestinationInfoResult[],
): DestinationsState => ({
  ...state,
  destinationInfo: {
    ...state.destinationInfo,
    ...Object.fromEntries(
      results.flatMap(({ airportCode, result }) => (result ? [[airportCode, result]] : [])),
    ),
  },
});

const page = ActionTypes.RETRIEVE_CMS_DESTINATION;
const single = ActionTypes.RETRIEVE_CMS_SINGLE_DESTINATION_INFO;
const info = ActionTypes.RETRIEVE_CMS_MULTIPLE_DESTINATION_INFO;

export default createReducer<DestinationsState>()(initialState, {
  [page.START]: (state) => ({ ...state, loadingDestination: true }),
  [page.SUCCESS]: (state, { result }: ActionWith<{ result: ContentRecord }>) => ({
    ...state,
    destinationPage: {
      ...result,
      codeshare: result.codeshare === 'true',
      underConstruction: result.underConstruction === 'true',
    },
    loadingDestination: false,
  }),
  [page.FAIL]: (state) => ({ ...state, destinationPage: null, loadingDestination: false }),

  [single.SUCCESS]: (state, action: ActionWith<DestinationInfoResult>) =>
    addDestinationInfo(state, [action]),
  [info.SUCCESS]: (state, { results }: ActionWith<{ results: DestinationInfoResult[] }>) =>
    addDestinationInfo(state, results),
});
