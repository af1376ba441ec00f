import { isSameMarket } from '#/reducers/requestedMarket';
import { retrievePromotions } from '#/store/api/promotionActions';
import { setLastUpdatedPromotionsVersion } from '#/store/appActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';

/**
 * Fetches the promotions if there are none yet, if the content service has newer ones, or if the
 * stored ones are for another market or language. Does not repeat a request that is still running.
 */
export const refreshPromotions = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { promotions, kx, storefront, language } = getState();
  const { promotionsServiceVersion, lastpromotionsServiceVersion } = kx.controlPanel;
  const isCurrent = promotionsServiceVersion === lastpromotionsServiceVersion;
  const market = { storefront: storefront.storefront, language: language.language };
  const hasPromotions = promotions.loading || (promotions.requestSuccessful && isCurrent);
  if (hasPromotions && isSameMarket(market, promotions)) return;
  const result = await dispatch(retrievePromotions(market.storefront, market.language));
  if (isFailure(result)) return;
  // If the version was unknown when the request started, the promotions have the first version that
  // became known since.
  const version = promotionsServiceVersion ?? getState().kx.controlPanel.promotionsServiceVersion;
  dispatch(setLastUpdatedPromotionsVersion(version));
};
