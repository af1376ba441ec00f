import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import type { Market } from '#/config/Market';
import TranslateManager from '#/config/TranslateManager';
import { waitForUncoveredTab } from '#/config/waitForUncoveredTab';
import { showDialog } from '#/platform/dialog';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { retrieveStorefrontConfig } from '#/store/api/contentActions';
import { openPrivacyPolicy } from '#/store/appActions';
import { type AppDispatch, type AppThunk, isFailure } from '#/store/asyncActions';
import { hasBookingInProgress } from '#/store/booking/bookingStatus';
import { fetchPersonalizedPromotions } from '#/store/content/fetchPersonalizedPromotions';
import {
  setStorefrontAndLanguage,
  setUserDeclinedStorefrontChange,
} from '#/store/content/languageActions';
import { resolveStorefrontAndLanguage } from '#/store/content/storefronts';
import { useIsOnline } from '#/store/storeHooks';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const switchToMarket =
  ({ storefront, language }: Market): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    if (getStorefront(state) !== storefront || getLanguage(state) !== language) {
      await dispatch(setStorefrontAndLanguage({ storefront, language }));
      // Home stays open and would otherwise show the promotions of the previous market.
      void dispatch(fetchPersonalizedPromotions());
    }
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
 * Offers to switch to the market of the country where the device is, unless the user has declined
 * that before. `offers` holds the offers made since the app started, so that a new connection does
 * not repeat one.
 */
const checkMarket =
  (isLatest: () => boolean, offers: Set<string>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { storefront, declinedChange } = getState().storefront;
    const hasDeclined = declinedChange !== '' && declinedChange === storefront;
    const config = await dispatch(retrieveStorefrontConfig(hasDeclined ? storefront : undefined));
    if (isFailure(config) || !isLatest()) return;

    const { language } = getState().language;
    const country = config.geoInfo?.country?.toLowerCase();
    const market = resolveStorefrontAndLanguage(config.storefronts, country, language);
    if (market.storefront !== country) {
      await dispatch(switchToMarket({ storefront, language }));
      return;
    }
    if (country === storefront) {
      await dispatch(switchToMarket(market));
      return;
    }
    await waitForUncoveredTab();
    // Prices depend on the market, so the user is not asked during a booking.
    if (!isLatest() || hasBookingInProgress(getState())) return;
    const offer = `${market.storefront} for ${storefront}`;
    if (offers.has(offer)) return;
    offers.add(offer);
    const name = config.storefronts[market.storefront]?.[market.language]?.name ?? country;
    showDialog({
      title: TranslateManager.get('NATIVE_ALERT_LOCATION_CHANGE_TITLE'),
      message: TranslateManager.get('NATIVE_ALERT_LOCATION_CHANGE_MSG', { country: name }),
      buttons: [
        {
          text: TranslateManager.get('NATIVE_ALERT_LOCATION_CHANGE_CONFIRM'),
          onPress: () => void dispatch(switchToMarket(market)),
        },
        {
          text: TranslateManager.get('NATIVE_ALERT_LOCATION_CHANGE_CANCEL'),
          isCancel: true,
          onPress: () => void dispatch(setUserDeclinedStorefrontChange(storefront)),
        },
      ],
      // Closing the dialog without an answer is no refusal: the next start of the app asks again.
      onLeave: () => undefined,
    });
  };

export const useMarketCheck = (dispatch: AppDispatch): void => {
  const language = useSelector(getLanguage);
  const storefront = useSelector(getStorefront);
  const isOnline = useIsOnline();
  const isFirst = useRef(true);
  const checkCount = useRef(0);
  const offers = useRef(new Set<string>());

  const check = useEffectEvent(() => {
    if (isFirst.current || !isOnline) return;
    checkCount.current += 1;
    const checkId = checkCount.current;
    void dispatch(checkMarket(() => checkId === checkCount.current, offers.current));
  });
  useEffect(() => check(), [language, storefront, isOnline]);
  useEffect(() => {
    isFirst.current = false;
  }, []);
};
