import type { PromotionCard } from '#/services/content/campaignPromotions';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

interface InteractStudioPromotionsState {
  loading: boolean;
  promotions: PromotionCard[];
  /** Destinations of the content service's promotions that the campaign also offers. */
  CMSPromosMatchedIS: (string | undefined)[];
}

type Answer = { results: PromotionCard[]; CMSPromosMatchedIS?: (string | undefined)[] };

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_PROMOTIONS_INTERACT_STUDIO;

export default createReducer<InteractStudioPromotionsState>()(
  { loading: false, promotions: [], CMSPromosMatchedIS: [] },
  {
    [START]: (state) => ({ ...state, loading: true }),
    [SUCCESS]: (_state, { results, CMSPromosMatchedIS = [] }: ActionWith<Answer>) => ({
      promotions: results,
      CMSPromosMatchedIS,
      loading: false,
    }),
    [FAIL]: (state) => ({ ...state, promotions: [], loading: false }),
  },
);
