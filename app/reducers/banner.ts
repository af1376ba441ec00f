import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import type { ContentRecord } from './contentRecord';

export interface BannerState {
  loading: boolean;
  promos: ContentRecord[];
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_BANNERS_ONBOARDING;

/** The onboarding banners, in the content service's order. */
export default createReducer<BannerState>()(
  { loading: false, promos: [] },
  {
    [START]: (state) => ({ ...state, loading: true }),
    [SUCCESS]: (_state, { result }: ActionWith<{ result?: { promos?: ContentRecord[] } }>) => ({
      loading: false,
      promos: [...(result?.promos ?? [])],
    }),
    [FAIL]: (state) => ({ ...state, loading: false }),
  },
);
