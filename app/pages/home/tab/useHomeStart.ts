import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { DeviceUtils } from '#/config/DeviceUtils';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { useImpression } from '#/platform/navigation';
import { ApiService } from '#/services/ApiService';
import { setFloodlightWasTriggered } from '#/store/appActions';
import type { AppDispatch, AppThunk, RootState } from '#/store/asyncActions';
import { fetchPersonalizedPromotions } from '#/store/content/fetchPersonalizedPromotions';
import {
  setLanguageAndStorefront,
  setMarketingCloudContactKey,
  trackMarketingCloudAppVersion,
  trackMarketingCloudKey,
  trackMarketingCloudLanguage,
  trackMarketingCloudStorefront,
} from '#/store/content/marketProperties';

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

/** Reports the installation to the advertising service once. Only iOS has such a service. */
const useAdConversion = (dispatch: AppDispatch) => {
  const isReported = useSelector(({ kx }: RootState) => kx.app.floodlightWasTriggered);
  const shouldReport = DeviceUtils.isIOS && !isReported;
  useEffect(() => {
    if (!shouldReport) return;
    void ApiService.triggerFloodlight(() => dispatch(setFloodlightWasTriggered()));
  }, [shouldReport, dispatch]);
};

/** Waits until Home is visible, so that the prompt does not interrupt another task. */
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
