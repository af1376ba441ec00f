import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import type { ContentRecord } from '#/services/content/contentRecord';

interface BannerState {
  loading: boolean;
  promos: ContentRecord[];
  /** Whom they were asked for last. */
  storefront?: string;
  language?: string;
}

type Market = Pick<BannerState, 'storefront' | 'language'>;

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_BANNERS_ONBOARDING;

/** The onboarding banners, in the content service's order. */
export default createReducer<BannerState>()(
  { loading: false, promos: [] },
  {
    // Those of another market or language greet nobody.
    [START]: (_state, { storefront, language }: ActionWith<Market>) => ({
      loading: true,
      promos: [],
      storefront,
      language,
    }),
    [SUCCESS]: (
      state,
      {
        result,
        storefront,
        language,
      }: ActionWith<Market & { result?: { promos?: ContentRecord[] } }>,
    ) =>
      storefront === state.storefront && language === state.language
        ? { ...state, loading: false, promos: [...(result?.promos ?? [])] }
        : state,
    [FAIL]: (state) => ({ ...state, loading: false }),
  },
);
