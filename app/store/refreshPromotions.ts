import { isSameMarket } from '#/reducers/requestedMarket';
import { retrievePromotions } from '#/store/api/promotionActions';
import { setLastUpdatedPromotionsVersion } from '#/store/appActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';

/**
 * Loads the promotions when there are none yet, when the content service has newer ones, or when those held are of
 * another market or language. Those that are on their way are not asked for again.
 */
export const refreshPromotions = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { promotions, kx, storefront, language } = getState();
  const { promotionsServiceVersion, lastpromotionsServiceVersion } = kx.controlPanel;
  const isCurrent = promotionsServiceVersion === lastpromotionsServiceVersion;
  const market = { storefront: storefront.storefront, language: language.language };
  const areAtHand = promotions.loading || (promotions.requestSuccessful && isCurrent);
  if (areAtHand && isSameMarket(market, promotions)) return;
  const answer = await dispatch(retrievePromotions(market.storefront, market.language));
  if (isFailure(answer)) return;
  // The first version to be told while they were on their way is theirs.
  const version = promotionsServiceVersion ?? getState().kx.controlPanel.promotionsServiceVersion;
  dispatch(setLastUpdatedPromotionsVersion(version));
};
