import type { PurchaseStatus } from '#/models/purchases/purchaseStatus';
import type { AppThunk } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { refreshTrip } from '#/store/trips/tripActions';

import { getPurchaseStatus } from './purchaseStatus';

/**
 * Returns the status of a purchase before the user pays for it. After the deadline the trip is
 * loaded again, because it may be gone, or paid for elsewhere.
 */
export const fetchPurchaseStatus =
  (pnrCode: string): AppThunk<Promise<PurchaseStatus['kind']>> =>
  async (dispatch, getState) => {
    const getKind = () => getPurchaseStatus(getState(), pnrCode).kind;
    if (getKind() === 'overdue')
      await restrictDispatch(dispatch, { showsFailure: false })(refreshTrip({ pnrCode }));
    return getKind();
  };
