import type { AppThunk } from '#/store/asyncActions';
import { setStorefrontAndLanguage, setUserDeclinedStorefrontChange } from '#/store/languageActions';
import type { AvailableLanguage } from '#/store/storefronts';
import { updateTripsCollection } from '#/store/updateTripsCollection';

/** Makes an entry the app's market and language. Settles when the texts are there, or could not be had. */
export const changeMarket =
  ({ code, languageCode }: AvailableLanguage): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Nobody is asked right after a choice whether another country would be better.
    dispatch(setUserDeclinedStorefrontChange(code));
    await dispatch(setStorefrontAndLanguage(code, languageCode, true));
    void dispatch(updateTripsCollection());
  };
