import { setDateLocale } from '#/config/dates/dateLocale';
import { DeviceUtils } from '#/config/DeviceUtils';
import { LanguageActionTypes, LanguageBundleCodes } from '#/reducers/languageActionTypes';
import { retrieveCountries, retrieveLanguageBundles } from '#/store/api/contentActions';
import { setLastUpdatedTranslationsVersion } from '#/store/appActions';
import { showAppUpgradeAlertIfNecessary } from '#/store/appUpgradeAlert';
import {
  ActionTypes,
  type AppThunk,
  isFailure,
  type RootState,
  type StoreAccess,
} from '#/store/asyncActions';
import { leaveCart } from '#/store/booking/bookingFlowActions';
import { hasBookingInProgress } from '#/store/booking/bookingStatus';
import { getStorefront } from '#/store/sessionSelectors';

import { getBuiltInBundles } from './builtInBundles';
import {
  setLanguageAndStorefront,
  trackMarketingCloudLanguage,
  trackMarketingCloudStorefront,
} from './marketProperties';
import { selectNativeTranslations } from './translationSelectors';

/** After this time, a language change uses the built-in texts. */
const TEXTS_TIMEOUT_MS = 4000;

const BUNDLES = Object.values(LanguageBundleCodes);

async function loadTexts(language: string, state: RootState, { dispatch }: StoreAccess) {
  const { storefront } = state.storefront;
  const { translationsVersion } = state.kx.controlPanel;
  const result = await dispatch(
    retrieveLanguageBundles(BUNDLES, { language, storefront, timeLimit: TEXTS_TIMEOUT_MS }),
  );
  if (!isFailure(result)) {
    dispatch(setLastUpdatedTranslationsVersion(translationsVersion));
    return;
  }
  // Without a version, the next check for new content fetches the texts of the content service.
  dispatch(setLastUpdatedTranslationsVersion(null));
  const results = await getBuiltInBundles(language);
  dispatch({ type: ActionTypes.RETRIEVE_MULTIPLE_LANGUAGE_BUNDLES.SUCCESS, results, language });
}

const getMarket = ({ storefront, language }: RootState) => ({
  storefront: storefront.storefront,
  language: language.language,
  isChoice: storefront.isChoice,
});

let latestMarketChange: { isChoice: boolean } | undefined;

/** The texts contain the version of the app that they belong to. */
const promptForRequiredUpdate = (state: RootState): void => {
  const { APP_SEMVER_IOS, APP_SEMVER_ANDROID } = selectNativeTranslations(state);
  const version = DeviceUtils.isIOS ? APP_SEMVER_IOS : APP_SEMVER_ANDROID;
  if (version) showAppUpgradeAlertIfNecessary(version);
};

export const setStorefrontAndLanguage = ({
  storefront,
  language,
  isChoice = false,
}: {
  storefront: string;
  language: string;
  /** The user has selected the market. */
  isChoice?: boolean;
}) => ({
  type: LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE_AND_DATA,
  getPromise: async (state: RootState, store: StoreAccess) => {
    // A change by the app itself does not replace one that the user has made.
    if (latestMarketChange?.isChoice && !isChoice) return getMarket(state);
    const marketChange = { isChoice };
    latestMarketChange = marketChange;
    trackMarketingCloudLanguage(language);
    trackMarketingCloudStorefront(storefront);
    try {
      // Do not wait for the countries. The language has to change together with its texts, or an
      // app that ends meanwhile would mix two languages.
      void store.dispatch(retrieveCountries(language));
      await loadTexts(language, state, store);
      if (latestMarketChange !== marketChange) return getMarket(store.getState());
    } finally {
      if (latestMarketChange === marketChange) latestMarketChange = undefined;
    }
    // The cart has the prices of the previous market.
    const currentState = store.getState();
    if (storefront !== getStorefront(currentState) && hasBookingInProgress(currentState))
      store.dispatch(leaveCart(currentState.booking.selectedPassengers));
    setDateLocale({ storefront, language });
    void setLanguageAndStorefront({ storefront, language });
    promptForRequiredUpdate(state);
    return { storefront, language, isChoice };
  },
});

const reloadTexts = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { language, storefront } = getMarket(getState());
  return !isFailure(await dispatch(retrieveLanguageBundles(BUNDLES, { language, storefront })));
};

export const reloadLanguageContent =
  (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
    if (latestMarketChange) return false;
    const [isDone] = await Promise.all([
      dispatch(reloadTexts()),
      dispatch(retrieveCountries(getMarket(getState()).language)),
    ]);
    if (isDone) promptForRequiredUpdate(getState());
    return isDone;
  };

export const setUserDeclinedStorefrontChange = (declinedChange: string) =>
  ({
    type: LanguageActionTypes.SET_USER_DECLINED_STOREFRONT_CHANGE,
    declinedChange,
  }) as const;
