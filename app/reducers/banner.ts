import { type RequestedMarket, isSameMarket, pickMarket } from './requestedMarket';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import type { ContentRecord } from '#/services/content/contentRecord';

interface BannerState extends RequestedMarket {
  loading: boolean;
  promos: ContentRecord[];
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_BANNERS_ONBOARDING;

export default createReducer<BannerState>()(
  { loading: false, promos: [] },
  {
    [START]: (_state, request: ActionWith<RequestedMarket>) => ({
      loading: true,
      promos: [],
      ...pickMarket(request),
    }),
    [SUCCESS]: (
      state,
      {
        result,
        ...request
      }: ActionWith<RequestedMarket & { result?: { promos?: ContentRecord[] } }>,
    ) =>
      isSameMarket(request, state)
        ? { ...state, loading: false, promos: [...(result?.promos ?? [])] }
        : state,
    [FAIL]: (state) => ({ ...state, loading: false }),
  },
);
