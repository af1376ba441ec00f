import { retryWithBackoff } from '#/config/retryWithBackoff';
import { tabs } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import { Navigation } from '#/platform/navigation';
import { retrieveAirports } from '#/store/api/airportActions';
import { retrieveCountries, retrieveStorefrontConfig } from '#/store/api/contentActions';
import { retrieveInteractStudioPromotions } from '#/store/api/promotionActions';
import {
  setLastUpdatedAirportsServiceVersion,
  setLastUpdatedStorefrontServiceVersion,
} from '#/store/appActions';
import { type AppStore, type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { refreshPromotions } from '#/store/refreshPromotions';

import { loadControlPanel, refreshContent } from './contentRefresh';

const getMarketKey = ({ storefront, language }: RootState): string =>
  `${storefront.storefront}-${language.language}`;

/** Loads something until it is there, unless another market or language is chosen: that one asks by itself. */
const loadWithRetry =
  (load: () => Promise<boolean>): AppThunk =>
  (_dispatch, getState) => {
    const market = getMarketKey(getState());
    void retryWithBackoff(async () => getMarketKey(getState()) !== market || load());
  };

const loadAirports = (): AppThunk => (dispatch, getState) => {
  const { kx, storefront, language } = getState();
  dispatch(setLastUpdatedAirportsServiceVersion(kx.controlPanel.airportsServiceVersion));
  dispatch(
    loadWithRetry(async () => {
      await dispatch(retrieveAirports(storefront.storefront, language.language));
      return getState().airport.requestSuccessful;
    }),
  );
};

/** Reads the countries where they are in another language yet, or are about to come in another. */
const loadMissingCountries = (): AppThunk => (dispatch, getState) => {
  const { language } = getState().language;
  dispatch(
    loadWithRetry(async () => {
      const { country } = getState();
      const isAsked = country.asked === language;
      if (isAsked && country.loading) return false;
      const isThere = isAsked && country.language === language;
      return isThere || !isFailure(await dispatch(retrieveCountries(language)));
    }),
  );
};

const loadPromotions = (): AppThunk => (dispatch, getState) => {
  const { language, storefront } = getState();
  void dispatch(refreshPromotions());
  void dispatch(retrieveInteractStudioPromotions(language.language, storefront));
};

const loadStorefronts = (): AppThunk => (dispatch, getState) => {
  const { storefrontServiceVersion } = getState().kx.controlPanel;
  dispatch(setLastUpdatedStorefrontServiceVersion(storefrontServiceVersion));
  void dispatch(retrieveStorefrontConfig());
};

/** Versions that were never told count as equal. */
const isOutdated = (announced?: string | null, loaded?: string | null): boolean =>
  (announced ?? null) !== (loaded ?? null);

/** Loads airports and markets where they are missing or the content service has newer ones. */
const loadOutdatedContent = (): AppThunk => (dispatch, getState) => {
  const { airport, storefront, kx } = getState();
  const { controlPanel: panel } = kx;
  if (
    !airport.requestSuccessful ||
    isOutdated(panel.airportsServiceVersion, panel.lastAirportsServiceVersion)
  ) {
    dispatch(loadAirports());
  }
  if (
    !storefront.requestSuccessful ||
    isOutdated(panel.storefrontServiceVersion, panel.lastUpdatedStorefrontServiceVersion)
  ) {
    dispatch(loadStorefronts());
  }
};

/** Asks what is new, and loads only that. */
const checkForNewContent = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(loadControlPanel());
  await dispatch(refreshContent());
};

const updateTabLabels = (): void => {
  for (const { testID, label } of tabs) {
    Navigation.setTabLabel(testID, TranslateManager.get(label));
  }
};

/** What the upkeep follows. */
const look = (state: RootState) => ({
  texts: state.language.bundles.NATIVE,
  market: getMarketKey(state),
  isConnected: state.network.isConnected,
  versions: [
    state.kx.controlPanel.airportsServiceVersion,
    state.kx.controlPanel.storefrontServiceVersion,
  ].join(),
});

/**
 * Keeps all that hangs on market and language up to date from now on, so that no old word stays: the
 * names of the tabs, of airports and of markets, the promotions, and with a new connection the texts that have changed.
 */
export const watchMarket = ({ dispatch, getState, subscribe }: AppStore): void => {
  let former = look(getState());
  dispatch(loadOutdatedContent());
  // The first choice of a language may have brought none.
  if (getState().country.asked) dispatch(loadMissingCountries());
  subscribe(() => {
    const before = former;
    const now = look(getState());
    former = now;
    if (now.texts !== before.texts) updateTabLabels();
    if (now.isConnected && !before.isConnected) void dispatch(checkForNewContent());
    if (now.market !== before.market) {
      dispatch(loadAirports());
      dispatch(loadMissingCountries());
      dispatch(loadStorefronts());
      dispatch(loadPromotions());
    } else if (now.versions !== before.versions) {
      dispatch(loadOutdatedContent());
    }
  });
};
