import { retrieveBannersOnboarding } from '#/store/api/contentActions';
import {
  retrieveInteractStudioPromotions,
  retrieveUpdateVersionsAppModalInfo,
} from '#/store/api/promotionActions';
import type { AppThunk } from '#/store/asyncActions';
import { setStorefrontAndLanguage } from '#/store/content/languageActions';
import { refreshPromotions } from '#/store/content/refreshPromotions';
import type { AvailableLanguage } from '#/store/content/storefronts';

/**
 * Resolves once the texts are loaded or loading them has failed. Banners and promotions may still
 * be loading.
 */
export const selectMarket =
  ({ code, languageCode }: AvailableLanguage): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    void dispatch(retrieveBannersOnboarding({ storefront: code, language: languageCode }));
    await dispatch(
      setStorefrontAndLanguage({ storefront: code, language: languageCode, isChoice: true }),
    );
    void dispatch(refreshPromotions());
    const { storefront } = getState();
    void dispatch(retrieveInteractStudioPromotions(languageCode, storefront));
    void dispatch(retrieveUpdateVersionsAppModalInfo(languageCode, storefront));
  };
