import type { PromotionCard } from '#/services/content/campaignPromotions';

import { type RequestedMarket, isSameMarket, pickMarket } from './requestedMarket';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

interface InteractStudioPromotionsState extends RequestedMarket {
  loading: boolean;
  promotions: PromotionCard[];
  /** Destinations of the content service's promotions that the campaign also offers. */
  CMSPromosMatchedIS: (string | undefined)[];
}

type Answer = RequestedMarket & {
  results: PromotionCard[];
  CMSPromosMatchedIS?: (string | undefined)[];
};

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_PROMOTIONS_INTERACT_STUDIO;

export default createReducer<InteractStudioPromotionsState>()(
  { loading: false, promotions: [], CMSPromosMatchedIS: [] },
  {
    [START]: (state, asked: ActionWith<RequestedMarket>) => ({
      ...state,
      ...pickMarket(asked),
      loading: true,
    }),
    [SUCCESS]: (state, { results, CMSPromosMatchedIS = [], ...asked }: ActionWith<Answer>) =>
      isSameMarket(asked, state)
        ? { ...state, promotions: results, CMSPromosMatchedIS, loading: false }
        : state,
    [FAIL]: (state, asked: ActionWith<RequestedMarket>) =>
      isSameMarket(asked, state) ? { ...state, promotions: [], loading: false } : state,
  },
);
