import type { PurchaseStatus } from '#/models/purchases/purchaseStatus';
import type { AppThunk } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { refreshTrip } from '#/store/trips/tripActions';

import { getPurchaseStatus } from './purchaseStatus';

/**
 * How the purchase of a trip stands as somebody is about to pay. Once its time is over by the clock, the airline is
 * asked first: the trip may be gone, or paid elsewhere.
 */
export const fetchPurchaseStatus =
  (pnrCode: string): AppThunk<Promise<PurchaseStatus['kind']>> =>
  async (dispatch, getState) => {
    const getKind = () => getPurchaseStatus(getState(), pnrCode).kind;
    if (getKind() === 'overdue')
      await restrictDispatch(dispatch, { showsFailure: false })(refreshTrip({ pnrCode }));
    return getKind();
  };
