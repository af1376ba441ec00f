import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import type { Market } from '#/config/Market';
import TranslateManager from '#/config/TranslateManager';
import { waitForUncoveredTab } from '#/config/waitForUncoveredTab';
import { showDialog } from '#/platform/dialog';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { retrieveStorefrontConfig } from '#/store/api/contentActions';
import { openPrivacyPolicy } from '#/store/appActions';
import { type AppDispatch, type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { hasBookingInProgress } from '#/store/bookingStatus';
import { setStorefrontAndLanguage, setUserDeclinedStorefrontChange } from '#/store/languageActions';
import { fetchPersonalizedPromotions } from '#/store/fetchPersonalizedPromotions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { resolveStorefrontAndLanguage } from '#/store/storefronts';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const switchToMarket =
  ({ storefront, language }: Market): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const held = getState();
    if (getStorefront(held) !== storefront || getLanguage(held) !== language) {
      await dispatch(setStorefrontAndLanguage(storefront, language));
      // Home stays, and its offers were those of the former market.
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
 * Offers the market of the country where the person is, unless that was declined before. `offers` are those that were
 * made since the start: who has not answered is not asked once more with each new connection.
 */
const checkMarket =
  (isLatest: () => boolean, offers: Set<string>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { storefront, declinedChange } = getState().storefront;
    const hasDeclined = declinedChange !== '' && declinedChange === storefront;
    const answer = await dispatch(retrieveStorefrontConfig(hasDeclined ? storefront : undefined));
    if (isFailure(answer) || !isLatest()) return;

    const { language } = getState().language;
    const country = answer.geoInfo?.country?.toLowerCase();
    const market = resolveStorefrontAndLanguage(answer.storefronts, country, language);
    if (market.storefront !== country) {
      await dispatch(switchToMarket({ storefront, language }));
      return;
    }
    if (country === storefront) {
      await dispatch(switchToMarket(market));
      return;
    }
    await waitForUncoveredTab();
    // Another market has other prices: nobody is asked who has begun a booking.
    if (!isLatest() || hasBookingInProgress(getState())) return;
    const offer = `${market.storefront} for ${storefront}`;
    if (offers.has(offer)) return;
    offers.add(offer);
    const name = answer.storefronts[market.storefront]?.[market.language]?.name ?? country;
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
      // Who has not answered is asked again another time.
      onLeave: () => undefined,
    });
  };

/** Looks after a change of market or language, and with a new connection, whether the market fits the country. */
export const useMarketCheck = (dispatch: AppDispatch): void => {
  const language = useSelector(getLanguage);
  const storefront = useSelector(getStorefront);
  const isConnected = useSelector(({ network }: RootState) => network.isConnected);
  const isFirst = useRef(true);
  const checks = useRef(0);
  const offers = useRef(new Set<string>());

  const check = useEffectEvent(() => {
    if (isFirst.current || !isConnected) return;
    checks.current += 1;
    const own = checks.current;
    void dispatch(checkMarket(() => own === checks.current, offers.current));
  });
  useEffect(() => check(), [language, storefront, isConnected]);
  useEffect(() => {
    isFirst.current = false;
  }, []);
};
