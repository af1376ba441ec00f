/*
 * Watches the store and reacts when texts, market, connection or announced versions change. A new
 * market reloads airports and storefronts and starts a check of the person's country; new versions
 * reload only what is outdated. The check either enters a market directly or asks in a dialog, and
 * entering one can change the store and so call the listener again. Two guards keep this in order:
 * the last look at the store, and a running number for the checks.
 */
import { showDialog } from '#/platform/dialog';
import { Navigation } from '#/platform/navigation';
import { retrieveAirports } from '#/store/api/airportActions';
import { retrieveStorefrontConfig } from '#/store/api/contentActions';
import {
  openPrivacyPolicy,
  setLastUpdatedAirportsServiceVersion,
  setLastUpdatedStorefrontServiceVersion,
} from '#/store/appActions';
import { type AppStore, type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { setStorefrontAndLanguage, setUserDeclinedStorefrontChange } from '#/store/languageActions';
import { type Market, resolveStorefrontAndLanguage } from '#/store/storefronts';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { tabs } from '../tabs';
import TranslateManager from '../TranslateManager';

/**
 * Records the announced version when the request starts, not when the answer arrives. The request
 * itself is not awaited.
 */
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

/**
 * With `hasTexts` the storefront and language are taken as already set, and only the steps after
 * that run.
 */
const enterMarket =
  ({ storefront, language }: Market, hasTexts = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Awaited, so that the privacy step and the tracking come after the change of market.
    if (!hasTexts) await dispatch(setStorefrontAndLanguage(storefront, language));
    dispatch(openPrivacyPolicy(false));
    dispatch(
      TrackingActions.trackEventAppStartUserData({
        rivididazoID: 'rivididazoID',
        userType: 'No FF',
        PNR: getState().pnr.pnrCollection.getAllPNR()[0]?.pnrCode ?? '',
        windowType: 'App',
        countrySelected: storefront,
        languageSelected: language,
      }),
    );
  };

/**
 * Offers the market of the country where the person is, unless that was declined before. Otherwise the
 * texts are loaded anew, but not those that a change of market has just brought.
 */
const checkMarket =
  (isLatest: () => boolean, hasNewTexts: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { storefront, declinedChange } = getState().storefront;
    // A refusal is stored as the storefront that was kept, so it holds only there: one made in
    // `mx` no longer counts once the storefront is `us`.
    const hasDeclined = declinedChange !== '' && declinedChange === storefront;
    const answer = await dispatch(retrieveStorefrontConfig(hasDeclined ? storefront : undefined));
    // After a failure nothing changes. If a newer check began during the wait, that one decides,
    // and this answer is dropped.
    if (isFailure(answer) || !isLatest()) return;

    const { language } = getState().language;
    const country = answer.geoInfo?.country?.toLowerCase();
    const market = resolveStorefrontAndLanguage(answer.storefronts, country, language);
    // The resolver chose a storefront other than the country, or the country is unknown. There is
    // nothing to offer, so the current market is entered again.
    if (market.storefront !== country) {
      await dispatch(enterMarket({ storefront, language }, hasNewTexts));
      return;
    }
    // The storefront already fits, but the language may not. With `us` and `en` just loaded, a
    // result of `us` and `en` needs no further load, while `us` and `es` does.
    if (country === storefront) {
      await dispatch(enterMarket(market, hasNewTexts && market.language === language));
      return;
    }
    const name = answer.storefronts[market.storefront]?.[market.language]?.name ?? country;
    showDialog({
      title: TranslateManager.get('NATIVE_ALERT_LOCATION_CHANGE_TITLE'),
      message: TranslateManager.get('NATIVE_ALERT_LOCATION_CHANGE_MSG', { country: name }),
      buttons: [
        {
          text: TranslateManager.get('NATIVE_ALERT_LOCATION_CHANGE_CONFIRM'),
          onPress: () => void dispatch(enterMarket(market)),
        },
        {
          text: TranslateManager.get('NATIVE_ALERT_LOCATION_CHANGE_CANCEL'),
          isCancel: true,
          // Stores the storefront that stays, not the one turned down, because the next check
          // compares it with the current one.
          onPress: () => void dispatch(setUserDeclinedStorefrontChange(storefront)),
        },
      ],
    });
  };

/** Versions that were never told count as equal. */
const isOutdated = (announced?: string | null, loaded?: string | null): boolean =>
  (announced ?? null) !== (loaded ?? null);

/** Loads airports and markets where they are missing or the content service has newer ones. */
const loadWhatIsNew = (): AppThunk => (dispatch, getState) => {
  const { airport, storefront, kx } = getState();
  const { controlPanel: panel } = kx;
  // Loads after an unsuccessful request or when the versions differ: announced `7` against loaded
  // `6` loads, while two missing versions do not.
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

/**
 * The navigation receives finished strings in the language of the moment, so they have to be
 * handed over again when the texts change.
 */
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
 * names of the tabs, of airports and of markets. After a change, and when the connection is back, it also
 * looks whether the market fits the country.
 */
export const followMarket = ({ dispatch, getState, subscribe }: AppStore): void => {
  // The first look is the basis for comparison, so no market check runs until something changes.
  let former = look(getState());
  let checks = 0;
  const check = (hasNewTexts: boolean) => {
    checks += 1;
    // If check 2 starts while check 1 waits, `checks` is 2 and the `own` of check 1 is still 1, so
    // check 1 drops its answer.
    const own = checks;
    void dispatch(checkMarket(() => own === checks, hasNewTexts));
  };

  // Comes before the subscription, so what it dispatches synchronously doesn't call the listener.
  dispatch(loadWhatIsNew());
  subscribe(() => {
    const before = former;
    const now = look(getState());
    // Must be stored before the dispatches below. They can call this listener again while it still
    // runs, and with the old value it would see the same change twice.
    former = now;
    if (now.texts !== before.texts) nameTabs();
    if (now.market !== before.market) {
      dispatch(loadAirports());
      dispatch(loadStorefronts());
      // Without a connection the check waits for the branch below, which runs it on reconnection
      // and has the texts loaded anew.
      if (now.isConnected) check(true);
    } else {
      // Needed only if the market is the same, as a new market reloads both lists anyway.
      if (now.versions !== before.versions) dispatch(loadWhatIsNew());
      if (now.isConnected && !before.isConnected) check(false);
    }
  });
};
