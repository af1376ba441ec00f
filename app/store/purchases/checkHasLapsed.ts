import { endHold } from '#/store/api/tripCollectionActions';
import type { AppThunk } from '#/store/asyncActions';

import { getPurchaseStatus } from './purchaseStatus';

/**
 * Whether the time to pay a trip is over, asked as somebody is about to pay. Screens that would learn it only with the
 * next minute tell it at once.
 */
export const checkHasLapsed =
  (pnrCode: string): AppThunk<boolean> =>
  (dispatch, getState) => {
    const hasLapsed = getPurchaseStatus(getState(), pnrCode).kind === 'lapsed';
    if (hasLapsed) dispatch(endHold(pnrCode));
    return hasLapsed;
  };
