import type { PromotionCard } from '#/services/content/campaignPromotions';

import { type RequestedMarket, isSameMarket, pickMarket } from './requestedMarket';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

interface InteractStudioPromotionsState extends RequestedMarket {
  loading: boolean;
  promotions: PromotionCard[];
  CMSPromosMatchedIS: (string | undefined)[];
}

type PromotionFields = RequestedMarket & {
  results: PromotionCard[];
  CMSPromosMatchedIS?: (string | undefined)[];
};

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_PROMOTIONS_INTERACT_STUDIO;

export default createReducer<InteractStudioPromotionsState>()(
  { loading: false, promotions: [], CMSPromosMatchedIS: [] },
  {
    [START]: (state, request: ActionWith<RequestedMarket>) => ({
      ...state,
      ...pickMarket(request),
      loading: true,
    }),
    [SUCCESS]: (
      state,
      { results, CMSPromosMatchedIS = [], ...request }: ActionWith<PromotionFields>,
    ) =>
      isSameMarket(request, state)
        ? { ...state, promotions: results, CMSPromosMatchedIS, loading: false }
        : state,
    [FAIL]: (state, request: ActionWith<RequestedMarket>) =>
      isSameMarket(request, state) ? { ...state, promotions: [], loading: false } : state,
  },
);
