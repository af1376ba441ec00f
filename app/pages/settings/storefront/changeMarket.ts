import { retrieveInteractStudioPromotions, retrievePromotions } from '#/store/api/promotionActions';
import type { AppThunk } from '#/store/asyncActions';
import { setStorefrontAndLanguage, setUserDeclinedStorefrontChange } from '#/store/languageActions';
import type { AvailableLanguage } from '#/store/storefronts';
import { updateTripsCollection } from '#/store/updateTripsCollection';

/** Makes an entry the app's market and language. Settles when the texts are there, or could not be had. */
export const changeMarket =
  ({ code, languageCode }: AvailableLanguage): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Nobody is asked right after a choice whether another country would be better.
    dispatch(setUserDeclinedStorefrontChange(code));
    await dispatch(setStorefrontAndLanguage(code, languageCode, true));
    // The market may still be the former one.
    const { storefront, language } = getState();
    void dispatch(retrievePromotions(storefront.storefront, language.language));
    void dispatch(retrieveInteractStudioPromotions(language.language, storefront));
    void dispatch(updateTripsCollection());
  };
