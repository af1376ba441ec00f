import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { startPolling } from '#/components/trip/status-polling';
import { TabIndex } from '#/config/tabs';
import { waitForPaint } from '#/platform/idle';
import { Navigation, useVisibleEffect } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveCobrandAcquisition, retrieveProfileBenefits } from '#/store/api/benefitActions';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshStaleProfile } from '#/store/profile/refreshStaleProfile';
import { getLanguage } from '#/store/sessionSelectors';
import { useIsOnline } from '#/store/storeHooks';

export const useProfileRequests = (hasCardOffer: boolean): void => {
  const dispatch = useDispatch<AppDispatch>();
  const language = useSelector(getLanguage);
  const isOnline = useIsOnline();
  useVisibleEffect(() => startPolling(() => void dispatch(refreshStaleProfile())));
  const retrieve = useEffectEvent(() => {
    void dispatch(retrieveProfileBenefits(language));
    if (hasCardOffer) void dispatch(retrieveCobrandAcquisition(language));
  });
  useEffect(() => {
    if (isOnline) void waitForPaint().then(retrieve);
  }, [language, isOnline]);
  useEffect(() => {
    const subscription = Navigation.events().registerBottomTabPressedListener(({ tabIndex }) => {
      if (tabIndex !== TabIndex.PROFILE) return;
      void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_PERFIL }));
    });
    return () => subscription.remove();
  }, [dispatch]);
};
