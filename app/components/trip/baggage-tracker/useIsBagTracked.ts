import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getHasAvailableStations } from '#/services/api/bagNotifications';
import type { RootState } from '#/store/asyncActions';
import { getStorefrontData } from '#/store/sessionSelectors';

export const useIsBagTracked = (leg: BookedLegUIModel | undefined): boolean => {
  const isOffered = useSelector(
    (state: RootState) => getStorefrontData(state)?.smartNotify === 'true',
  );
  const legCode = leg?.legCode;
  const [trackedLegCode, setTrackedLegCode] = useState<string>();
  useEffect(() => {
    if (!isOffered || !leg) return undefined;
    let isCurrent = true;
    getHasAvailableStations(leg.segments).then(
      (isTracked) => isCurrent && isTracked && setTrackedLegCode(leg.legCode),
      () => undefined,
    );
    return () => {
      isCurrent = false;
    };
    // A refreshed trip has a new leg object, but the same airports.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOffered, legCode]);
  return trackedLegCode !== undefined && trackedLegCode === legCode;
};
