import { Navigation } from '#/platform/navigation';
import { retrieveAirports } from '#/store/api/airportActions';
import { retrieveStorefrontConfig } from '#/store/api/contentActions';
import {
  setLastUpdatedAirportsServiceVersion,
  setLastUpdatedStorefrontServiceVersion,
} from '#/store/appActions';
import type { AppStore, AppThunk, RootState } from '#/store/asyncActions';

import { tabs } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import { loadControlPanel, refreshContent } from './contentRefresh';

const loadAirports = (): AppThunk => (dispatch, getState) => {
  const { kx, storefront, language } = getState();
  dispatch(setLastUpdatedAirportsServiceVersion(kx.controlPanel.airportsServiceVersion));
  void dispatch(retrieveAirports(storefront.storefront, language.language));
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
const loadWhatIsNew = (): AppThunk => (dispatch, getState) => {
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
const lookForNews = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(loadControlPanel());
  await dispatch(refreshContent());
};

const nameTabs = (): void => {
  for (const { testID, label } of tabs) {
    Navigation.nameTab(testID, TranslateManager.get(label));
  }
};

/** What the upkeep follows. */
const look = ({ language, storefront, network, kx }: RootState) => ({
  texts: language.bundles.NATIVE,
  market: `${storefront.storefront}-${language.language}`,
  isConnected: network.isConnected,
  versions: `${kx.controlPanel.airportsServiceVersion} ${kx.controlPanel.storefrontServiceVersion}`,
});

/**
 * Keeps all that hangs on market and language up to date from now on, so that no old word stays: the
 * names of the tabs, of airports and of markets, and with a new connection the texts that have changed.
 */
export const followMarket = ({ dispatch, getState, subscribe }: AppStore): void => {
  let former = look(getState());
  dispatch(loadWhatIsNew());
  subscribe(() => {
    const before = former;
    const now = look(getState());
    former = now;
    if (now.texts !== before.texts) nameTabs();
    if (now.isConnected && !before.isConnected) void dispatch(lookForNews());
    if (now.market !== before.market) {
      dispatch(loadAirports());
      dispatch(loadStorefronts());
    } else if (now.versions !== before.versions) {
      dispatch(loadWhatIsNew());
    }
  });
};
