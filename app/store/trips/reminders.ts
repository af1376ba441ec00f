import { LocalNotificationsResolver } from '#/services/LocalNotificationsResolver';
import type { AppThunk } from '#/store/asyncActions';
import { isTripPaid } from '#/store/purchases/purchaseStatus';

/**
 * Reminds of each check-in that opens for a trip of this device, in place of the reminders so far. Nobody checks in for
 * a trip that is not paid.
 */
export const updateReminders = (): AppThunk<Promise<void>> => (_dispatch, getState) =>
  LocalNotificationsResolver.getInstance().updateScheduledNotificationsForPNR(() => {
    const state = getState();
    return state.tripsCollection.filter((trip) =>
      trip.getAllPNR().every(({ pnrCode }) => isTripPaid(state, pnrCode)),
    );
  });
