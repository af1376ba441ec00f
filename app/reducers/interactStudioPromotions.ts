import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import type { ContentRecord } from './contentRecord';

export interface InteractStudioPromotionsState {
  loading: boolean;
  promotions: ContentRecord[];
  /** Destinations of the content service's promotions that the campaign also offers. */
  CMSPromosMatchedIS: string[];
}

type Answer = { results: ContentRecord[]; CMSPromosMatchedIS: string[] };

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_PROMOTIONS_INTERACT_STUDIO;

export default createReducer<InteractStudioPromotionsState>(
  { loading: false, promotions: [], CMSPromosMatchedIS: [] },
  {
    [START]: (state) => ({ ...state, loading: true }),
    [SUCCESS]: (_state, { results, CMSPromosMatchedIS }: ActionWith<Answer>) => ({
      promotions: results,
      CMSPromosMatchedIS,
      loading: false,
    }),
    [FAIL]: (state) => ({ ...state, promotions: [], loading: false }),
  },
);
