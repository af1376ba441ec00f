import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';

import TranslateManager from '#/config/TranslateManager';
import { showDialog } from '#/platform/dialog';
import { retrieveAirports } from '#/store/api/airportActions';
import { retrieveStorefrontConfig } from '#/store/api/contentActions';
import {
  openPrivacyPolicy,
  setLastUpdatedAirportsServiceVersion,
  setLastUpdatedStorefrontServiceVersion,
} from '#/store/appActions';
import { type AppDispatch, type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { setStorefrontAndLanguage, setUserDeclinedStorefrontChange } from '#/store/languageActions';
import { type Market, resolveStorefrontAndLanguage } from '#/store/storefronts';
import { TrackingActions } from '#/store/tracking/TrackingActions';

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

const enterMarket =
  ({ storefront, language }: Market, hasTexts = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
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
    const hasDeclined = declinedChange !== '' && declinedChange === storefront;
    const answer = await dispatch(retrieveStorefrontConfig(hasDeclined ? storefront : undefined));
    if (isFailure(answer) || !isLatest()) return;

    const { language } = getState().language;
    const country = answer.geoInfo?.country?.toLowerCase();
    const market = resolveStorefrontAndLanguage(answer.storefronts, country, language);
    if (market.storefront !== country) {
      await dispatch(enterMarket({ storefront, language }, hasNewTexts));
      return;
    }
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
          onPress: () => void dispatch(setUserDeclinedStorefrontChange(storefront)),
        },
      ],
    });
  };

/** Versions that were never told count as equal. */
const isOutdated = (announced?: string | null, loaded?: string | null): boolean =>
  (announced ?? null) !== (loaded ?? null);

/**
 * Loads airports and markets when they are missing, when the content service announces newer ones and
 * after a change of market or language, and then also checks that the market fits the country.
 */
export const useMarketUpkeep = (dispatch: AppDispatch): void => {
  const store = useStore<RootState>();
  const language = useSelector((state: RootState) => state.language.language);
  const storefront = useSelector((state: RootState) => state.storefront.storefront);
  const isConnected = useSelector((state: RootState) => state.network.isConnected);
  const { airportsServiceVersion, storefrontServiceVersion } = useSelector(
    (state: RootState) => state.kx.controlPanel,
  );
  const isFirst = useRef(true);
  const checks = useRef(0);

  const keepAirports = useEffectEvent(() => {
    const { airport, kx } = store.getState();
    const isStale = isOutdated(airportsServiceVersion, kx.controlPanel.lastAirportsServiceVersion);
    if (!isFirst.current || !airport.requestSuccessful || isStale) dispatch(loadAirports());
  });
  const keepStorefronts = useEffectEvent(() => {
    const { storefront: slice, kx } = store.getState();
    const { lastUpdatedStorefrontServiceVersion } = kx.controlPanel;
    const isStale = isOutdated(storefrontServiceVersion, lastUpdatedStorefrontServiceVersion);
    if (!isFirst.current || !slice.requestSuccessful || isStale) dispatch(loadStorefronts());
  });
  const check = useEffectEvent((hasNewTexts: boolean) => {
    if (isFirst.current || !isConnected) return;
    checks.current += 1;
    const own = checks.current;
    void dispatch(checkMarket(() => own === checks.current, hasNewTexts));
  });

  useEffect(() => keepAirports(), [airportsServiceVersion, language, storefront]);
  useEffect(() => keepStorefronts(), [storefrontServiceVersion, language, storefront]);
  useEffect(() => check(true), [language, storefront]);
  useEffect(() => check(false), [isConnected]);
  useEffect(() => {
    isFirst.current = false;
  }, []);
};
