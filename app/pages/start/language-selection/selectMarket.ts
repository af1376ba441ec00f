import { retrieveBannersOnboarding } from '#/store/api/contentActions';
import {
  retrieveInteractStudioPromotions,
  retrieveUpdateVersionsAppModalInfo,
} from '#/store/api/promotionActions';
import type { AppThunk } from '#/store/asyncActions';
import { setStorefrontAndLanguage } from '#/store/languageActions';
import { refreshPromotions } from '#/store/refreshPromotions';
import type { AvailableLanguage } from '#/store/storefronts';

/**
 * Makes an entry the app's market and language and loads its texts, banners and promotions. Settles
 * when the texts are there, or could not be had.
 */
export const selectMarket =
  ({ code, languageCode }: AvailableLanguage): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    void dispatch(retrieveBannersOnboarding(code, languageCode));
    await dispatch(setStorefrontAndLanguage(code, languageCode, true));
    void dispatch(refreshPromotions());
    const { storefront } = getState();
    void dispatch(retrieveInteractStudioPromotions(languageCode, storefront));
    void dispatch(retrieveUpdateVersionsAppModalInfo(languageCode, storefront));
  };
