import { UpsellBenefitsActionTypes as Types } from '#/reducers/upsellBenefits';
import { getUpsellBenefitsFromCMS } from '#/services/content/tripSummary';
import type { AppThunk } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';

export const retrieveUpsellBenefits =
  (storefrontId: string | number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch({ type: Types.RETRIEVE_UPSELL_BENEFITS_REQUEST });
    try {
      const payload = await getUpsellBenefitsFromCMS(storefrontId, getLanguage(getState()));
      dispatch({ type: Types.RETRIEVE_UPSELL_BENEFITS_SUCCESS, payload });
    } catch (error) {
      dispatch({ type: Types.RETRIEVE_UPSELL_BENEFITS_FAILURE, payload: error });
    }
  };
