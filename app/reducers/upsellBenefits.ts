import type { TripSummary } from '#/services/content/tripSummary';

import { type ActionWith, createReducer } from './createReducer';

export const UpsellBenefitsActionTypes = {
  RETRIEVE_UPSELL_BENEFITS_REQUEST: 'RETRIEVE_UPSELL_BENEFITS_REQUEST',
  RETRIEVE_UPSELL_BENEFITS_SUCCESS: 'RETRIEVE_UPSELL_BENEFITS_SUCCESS',
  RETRIEVE_UPSELL_BENEFITS_FAILURE: 'RETRIEVE_UPSELL_BENEFITS_FAILURE',
} as const;

interface UpsellBenefitsState {
  data?: TripSummary;
  isRetrievingBenefits: boolean;
  error: unknown;
}

export const initialState: UpsellBenefitsState = {
  data: {},
  isRetrievingBenefits: false,
  error: null,
};

export default createReducer<UpsellBenefitsState>()(initialState, {
  [UpsellBenefitsActionTypes.RETRIEVE_UPSELL_BENEFITS_REQUEST]: (state) => ({
    ...state,
    isRetrievingBenefits: true,
    error: null,
  }),
  [UpsellBenefitsActionTypes.RETRIEVE_UPSELL_BENEFITS_SUCCESS]: (
    _state,
    { payload }: ActionWith<{ payload?: TripSummary }>,
  ) => ({ data: payload, isRetrievingBenefits: false, error: null }),
  [UpsellBenefitsActionTypes.RETRIEVE_UPSELL_BENEFITS_FAILURE]: (
    _state,
    { payload }: ActionWith<{ payload: unknown }>,
  ) => ({ data: {}, isRetrievingBenefits: false, error: payload }),
});
