import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useIsOnline } from '#/store/storeHooks';
import { isFullyLoaded } from '#/store/trips/fetchMissingTripDetails';

import { useLoadTripDetails } from './useLoadTripDetails';

/**
 * Reads who travels and who is checked in, which the list of a member's trips leaves out. Answers whether that is
 * still to come; what cannot be read is asked of the traveller by the next step itself.
 */
export const useLoadFullTrip = (pnr: PNRUIModel, isWanted = true): boolean => {
  const { pnrCode } = pnr;
  const isMissing = isWanted && !isFullyLoaded(pnr);
  const isOnline = useIsOnline();
  const code = isOnline ? pnrCode : '';
  const { isLoading } = useLoadTripDetails(isMissing ? code : undefined);
  return isMissing && isLoading;
};
