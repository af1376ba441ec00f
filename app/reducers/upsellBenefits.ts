import { type ActionWith, createReducer } from './createReducer';

export const UpsellBenefitsActionTypes = {
  RETRIEVE_UPSELL_BENEFITS_REQUEST: 'RETRIEVE_UPSELL_BENEFITS_REQUEST',
  RETRIEVE_UPSELL_BENEFITS_SUCCESS: 'RETRIEVE_UPSELL_BENEFITS_SUCCESS',
  RETRIEVE_UPSELL_BENEFITS_FAILURE: 'RETRIEVE_UPSELL_BENEFITS_FAILURE',
} as const;

/** The trip-summary texts of the fare-upsell screen. */
export interface UpsellBenefits {
  headline?: string;
  subtitle?: string;
  beneficio_1?: string;
  beneficio_2?: string;
  beneficio_3?: string;
  imageBenefit_1?: { src?: string };
  imageBenefit_2?: { src?: string };
  imageBenefitTripsummary?: { src?: string };
}

export interface UpsellBenefitsState {
  data?: UpsellBenefits;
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
    { payload }: ActionWith<{ payload: UpsellBenefits }>,
  ) => ({ data: payload, isRetrievingBenefits: false, error: null }),
  [UpsellBenefitsActionTypes.RETRIEVE_UPSELL_BENEFITS_FAILURE]: (
    _state,
    { payload }: ActionWith<{ payload: unknown }>,
  ) => ({ data: {}, isRetrievingBenefits: false, error: payload }),
});
