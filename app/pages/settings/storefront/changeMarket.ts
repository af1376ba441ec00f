import type { AppThunk } from '#/store/asyncActions';
import {
  setStorefrontAndLanguage,
  setUserDeclinedStorefrontChange,
} from '#/store/content/languageActions';
import type { AvailableLanguage } from '#/store/content/storefronts';

/** Resolves once the texts are loaded or loading them has failed. */
export const changeMarket =
  ({ code, languageCode }: AvailableLanguage): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The user has just selected a market, so the app must not offer the one of their country.
    dispatch(setUserDeclinedStorefrontChange(code));
    await dispatch(
      setStorefrontAndLanguage({ storefront: code, language: languageCode, isChoice: true }),
    );
  };
