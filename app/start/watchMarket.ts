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
import { refreshPromotions } from '#/store/content/refreshPromotions';
import { getSiteMarket } from '#/store/sessionSelectors';
import { updateTripsCollection } from '#/store/trips/updateTripsCollection';

import { loadControlPanel, refreshContent } from './contentRefresh';

/**
 * Repeats a request until it succeeds. Stops if the market or the language changes, because the
 * content is then requested for the new one.
 */
const loadWithRetry =
  (load: () => Promise<boolean>): AppThunk =>
  (_dispatch, getState) => {
    const market = getSiteMarket(getState());
    void retryWithBackoff(async () => getSiteMarket(getState()) !== market || load());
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

const loadMissingCountries = (): AppThunk => (dispatch, getState) => {
  const { language } = getState().language;
  dispatch(
    loadWithRetry(async () => {
      const { country } = getState();
      const isRequested = country.asked === language;
      if (isRequested && country.loading) return false;
      const isLoaded = isRequested && country.language === language;
      return isLoaded || !isFailure(await dispatch(retrieveCountries(language)));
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

const isOutdated = (announced?: string | null, loaded?: string | null): boolean =>
  (announced ?? null) !== (loaded ?? null);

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

const checkForNewContent = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(loadControlPanel());
  await dispatch(refreshContent());
};

const updateTabLabels = (): void => {
  for (const { testID, label } of tabs) {
    Navigation.setTabLabel(testID, TranslateManager.get(label));
  }
};

const selectWatchedState = (state: RootState) => ({
  texts: state.language.bundles.NATIVE,
  market: getSiteMarket(state),
  isConnected: state.network.isConnected,
  versions: [
    state.kx.controlPanel.airportsServiceVersion,
    state.kx.controlPanel.storefrontServiceVersion,
  ].join(),
});

export const watchMarket = ({ dispatch, getState, subscribe }: AppStore): void => {
  let lastState = selectWatchedState(getState());
  dispatch(loadOutdatedContent());
  // The countries may have failed to load when the user first selected a language.
  if (getState().country.asked) dispatch(loadMissingCountries());
  subscribe(() => {
    const before = lastState;
    const now = selectWatchedState(getState());
    lastState = now;
    if (now.texts !== before.texts) updateTabLabels();
    if (now.isConnected && !before.isConnected) void dispatch(checkForNewContent());
    if (now.market !== before.market) {
      dispatch(loadAirports());
      dispatch(loadMissingCountries());
      dispatch(loadStorefronts());
      dispatch(loadPromotions());
      // The stored trips have prices, too.
      void dispatch(updateTripsCollection());
    } else if (now.versions !== before.versions) {
      dispatch(loadOutdatedContent());
    }
  });
};
