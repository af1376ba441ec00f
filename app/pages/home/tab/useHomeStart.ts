import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { DeviceUtils } from '#/config/DeviceUtils';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { useImpression } from '#/platform/navigation';
import { ApiService } from '#/services/ApiService';
import { setFloodlightWasTriggered } from '#/store/appActions';
import type { AppDispatch, AppThunk, RootState } from '#/store/asyncActions';
import {
  setLanguageAndStorefront,
  setMarketingCloudContactKey,
  trackMarketingCloudAppVersion,
  trackMarketingCloudKey,
  trackMarketingCloudLanguage,
  trackMarketingCloudStorefront,
} from '#/store/marketProperties';
import { fetchPersonalizedPromotions } from '#/store/fetchPersonalizedPromotions';

import { useTrackPromotionImpressions } from './promotions/useTrackPromotionImpressions';

const updateMarketingCloud = (): AppThunk => (_dispatch, getState) => {
  const { language } = getState().language;
  const { storefront } = getState().storefront;
  void setLanguageAndStorefront({ storefront, language });
  trackMarketingCloudLanguage(language);
  trackMarketingCloudStorefront(storefront);
  trackMarketingCloudAppVersion();
  void trackMarketingCloudKey();
  void setMarketingCloudContactKey();
};

/** Tells the advertising service of this installation once; only iOS has one to tell. */
const useAdConversion = (dispatch: AppDispatch) => {
  const isTold = useSelector(({ kx }: RootState) => kx.app.floodlightWasTriggered);
  const isWanted = DeviceUtils.isIOS && !isTold;
  useEffect(() => {
    if (!isWanted) return undefined;
    const tell = () =>
      void ApiService.triggerFloodlight(() => dispatch(setFloodlightWasTriggered()));
    tell();
    const subscription = AppState.addEventListener('change', (status) => {
      if (status === 'active') tell();
    });
    return () => subscription.remove();
  }, [isWanted, dispatch]);
};

/** Offers a new version of the app on Home, never in the middle of something else. */
const useUpdatePrompt = () => {
  const { showModal, isRequired, newVersionApp } = useSelector(({ kx }: RootState) => kx.user);
  const updateVersionsApp = useSelector((state: RootState) => state.updateVersionsApp);
  useImpression(() => {
    void NavigationService.showModal({
      screen: ScreenNames.FORCE_UPDATE,
      topBarVisible: false,
      passProps: { newVersion: newVersionApp, required: isRequired, updateVersionsApp },
    });
  }, showModal);
};

/** What has to happen once the traveller is in the app, whether Home is in view or not. */
export const useHomeStart = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useEffect(() => {
    void dispatch(fetchPersonalizedPromotions());
    dispatch(updateMarketingCloud());
  }, [dispatch]);
  useAdConversion(dispatch);
  useUpdatePrompt();
  useTrackPromotionImpressions();
};
