import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getHasAvailableStations } from '#/services/api/bagNotifications';
import type { RootState } from '#/store/asyncActions';
import { getStorefrontData } from '#/store/sessionSelectors';

/** Whether the airline can tell where the bags of a leg are: its market offers it, and the airports scan them. */
export const useIsBagTracked = (leg: BookedLegUIModel | undefined): boolean => {
  const isOffered = useSelector(
    (state: RootState) => getStorefrontData(state)?.smartNotify === 'true',
  );
  const legCode = leg?.legCode;
  const [tracked, setTracked] = useState<string>();
  useEffect(() => {
    if (!isOffered || !leg) return undefined;
    let isWanted = true;
    getHasAvailableStations(leg.segments).then(
      (isTracked) => isWanted && isTracked && setTracked(leg.legCode),
      () => undefined,
    );
    return () => {
      isWanted = false;
    };
    // A leg that is read anew has the same airports.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOffered, legCode]);
  return tracked !== undefined && tracked === legCode;
};
