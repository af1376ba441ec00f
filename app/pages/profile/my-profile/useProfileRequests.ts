import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { startPolling } from '#/components/trip/status-polling';
import { waitForPaint } from '#/platform/idle';
import { useVisibleEffect } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { retrieveCobrandAcquisition, retrieveProfileBenefits } from '#/store/api/benefitActions';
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
};
