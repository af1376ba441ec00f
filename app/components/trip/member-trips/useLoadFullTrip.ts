import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useIsOnline } from '#/store/storeHooks';
import { isFullyLoaded } from '#/store/trips/fetchMissingTripDetails';

import { useLoadTripDetails } from './useLoadTripDetails';

/**
 * Loads the travelers and their check-in status, which are not in the list of a member's trips.
 * Returns true while they are loading. If that fails, the trip stays as it is in the list.
 */
export const useLoadFullTrip = (pnr: PNRUIModel, shouldLoad = true): boolean => {
  const { pnrCode } = pnr;
  const isMissing = shouldLoad && !isFullyLoaded(pnr);
  const isOnline = useIsOnline();
  const code = isOnline ? pnrCode : '';
  const { isLoading } = useLoadTripDetails(isMissing ? code : undefined);
  return isMissing && isLoading;
};
