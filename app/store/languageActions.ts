import { setDateLocale } from '#/config/dates/dateLibrary';
import { DeviceUtils } from '#/config/DeviceUtils';
import { LanguageActionTypes, LanguageBundleCodes } from '#/reducers/languageActionTypes';
import { retrieveCountries, retrieveLanguageBundles } from '#/store/api/contentActions';
import {
  ActionTypes,
  type AppThunk,
  isFailure,
  type RootState,
  type StoreAccess,
} from '#/store/asyncActions';

import { setLastUpdatedTranslationsVersion } from './appActions';
import { showAppUpgradeAlertIfNecessary } from './appUpgradeAlert';
import { leaveCart } from './bookingFlowActions';
import { getBuiltInBundles } from './builtInBundles';
import { hasBookingInProgress } from './bookingStatus';
import {
  setLanguageAndStorefront,
  trackMarketingCloudLanguage,
  trackMarketingCloudStorefront,
} from './marketProperties';
import { getStorefront } from './sessionSelectors';
import { selectNativeTranslations } from './translationSelectors';

/** Whoever chooses a language waits for it no longer than this: the app has texts of its own. */
const TEXTS_TIMEOUT_MS = 4000;

const BUNDLES = Object.values(LanguageBundleCodes);

/** Loads the texts of a language. When that fails, the app's own take their place. */
async function loadTexts(language: string, state: RootState, { dispatch }: StoreAccess) {
  const { storefront } = state.storefront;
  const { translationsVersion } = state.kx.controlPanel;
  const answer = await dispatch(
    retrieveLanguageBundles(BUNDLES, language, storefront, TEXTS_TIMEOUT_MS),
  );
  if (!isFailure(answer)) {
    dispatch(setLastUpdatedTranslationsVersion(translationsVersion));
    return;
  }
  // Those of the content service come with the next look for news.
  dispatch(setLastUpdatedTranslationsVersion(null));
  const results = await getBuiltInBundles(language);
  dispatch({ type: ActionTypes.RETRIEVE_MULTIPLE_LANGUAGE_BUNDLES.SUCCESS, results, language });
}

const getMarket = ({ storefront, language }: RootState) => ({
  storefront: storefront.storefront,
  language: language.language,
  isChoice: storefront.isChoice,
});

/** The switch that was asked for last, while it runs. Only its outcome counts. */
let latestSwitch: { isChoice: boolean } | undefined;

/** The texts tell which version of the app they are for. */
const promptForRequiredUpdate = (state: RootState): void => {
  const { APP_SEMVER_IOS, APP_SEMVER_ANDROID } = selectNativeTranslations(state);
  const version = DeviceUtils.isIOS ? APP_SEMVER_IOS : APP_SEMVER_ANDROID;
  if (version) showAppUpgradeAlertIfNecessary(version);
};

/** Switches market and language and loads the texts and countries that belong to them. */
export const setStorefrontAndLanguage = (
  storefront: string,
  language: string,
  isChoice = false,
) => ({
  type: LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE_AND_DATA,
  getPromise: async (state: RootState, store: StoreAccess) => {
    // What the app does by itself gives way to what the person is choosing.
    if (latestSwitch?.isChoice && !isChoice) return getMarket(state);
    const ownSwitch = { isChoice };
    latestSwitch = ownSwitch;
    trackMarketingCloudLanguage(language);
    trackMarketingCloudStorefront(storefront);
    try {
      // Nobody waits for them: the language changes together with its texts, or an app that ends meanwhile mixes two.
      void store.dispatch(retrieveCountries(language));
      await loadTexts(language, state, store);
      if (latestSwitch !== ownSwitch) return getMarket(store.getState());
    } finally {
      if (latestSwitch === ownSwitch) latestSwitch = undefined;
    }
    // Its prices are those of the former market.
    const held = store.getState();
    if (storefront !== getStorefront(held) && hasBookingInProgress(held))
      store.dispatch(leaveCart(held.booking.selectedPassengers));
    setDateLocale(language);
    void setLanguageAndStorefront({ storefront, language });
    promptForRequiredUpdate(state);
    return { storefront, language, isChoice };
  },
});

/** Loads the texts of the app's language anew. */
const reloadTexts = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { language, storefront } = getMarket(getState());
  return !isFailure(await dispatch(retrieveLanguageBundles(BUNDLES, language, storefront)));
};

/**
 * Loads all that belongs to the app's language anew, once the content service has announced it. A switch under
 * way brings all that of the next one.
 */
export const reloadLanguageContent =
  (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
    if (latestSwitch) return false;
    const [isDone] = await Promise.all([
      dispatch(reloadTexts()),
      dispatch(retrieveCountries(getMarket(getState()).language)),
    ]);
    if (isDone) promptForRequiredUpdate(getState());
    return isDone;
  };

/** Keeps the market that the person stays in although another was proposed. */
export const setUserDeclinedStorefrontChange = (declinedChange: string) =>
  ({
    type: LanguageActionTypes.SET_USER_DECLINED_STOREFRONT_CHANGE,
    declinedChange,
  }) as const;
