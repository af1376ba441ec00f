import { isConnected } from '#/platform/network';
import { retrieveInteractStudioPromotions, retrievePromotions } from '#/store/api/promotionActions';
import type { AppThunk } from '#/store/asyncActions';
import { refreshTrips, showRefreshFailed } from '#/store/trips/refreshTrips';

export const refreshHome = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!isConnected()) {
    dispatch(showRefreshFailed());
    return;
  }
  const { storefront, language } = getState();
  await Promise.all([
    dispatch(refreshTrips()),
    dispatch(retrievePromotions(storefront.storefront, language.language)),
    dispatch(retrieveInteractStudioPromotions(language.language, storefront)),
  ]);
};
