import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useIsOnline } from '#/store/storeHooks';
import { checkIsWhole } from '#/store/trips/readOpenedTrip';

import { useOpenedTrip } from './useOpenedTrip';

/**
 * Reads who travels and who is checked in, which the list of a member's trips leaves out. Answers whether that is
 * still to come; what cannot be read is asked of the traveller by the next step itself.
 */
export const useWholeTrip = (pnr: PNRUIModel, isWanted = true): boolean => {
  const { pnrCode } = pnr;
  const isMissing = isWanted && !checkIsWhole(pnr);
  const isOnline = useIsOnline();
  const code = isOnline ? pnrCode : '';
  const { isLoading } = useOpenedTrip(isMissing ? code : undefined);
  return isMissing && isLoading;
};
