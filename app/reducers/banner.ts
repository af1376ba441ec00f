import { type RequestedMarket, isSameMarket, pickMarket } from './requestedMarket';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import type { ContentRecord } from '#/services/content/contentRecord';

interface BannerState extends RequestedMarket {
  loading: boolean;
  promos: ContentRecord[];
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_BANNERS_ONBOARDING;

/** The onboarding banners, in the content service's order. */
export default createReducer<BannerState>()(
  { loading: false, promos: [] },
  {
    // Those of another market or language greet nobody.
    [START]: (_state, asked: ActionWith<RequestedMarket>) => ({
      loading: true,
      promos: [],
      ...pickMarket(asked),
    }),
    [SUCCESS]: (
      state,
      { result, ...asked }: ActionWith<RequestedMarket & { result?: { promos?: ContentRecord[] } }>,
    ) =>
      isSameMarket(asked, state)
        ? { ...state, loading: false, promos: [...(result?.promos ?? [])] }
        : state,
    [FAIL]: (state) => ({ ...state, loading: false }),
  },
);
