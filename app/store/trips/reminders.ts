import { LocalNotificationsResolver } from '#/services/LocalNotificationsResolver';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { isTripPaid } from '#/store/purchases/purchaseStatus';
import { getLanguage } from '#/store/sessionSelectors';

/** The trips whose check-in somebody waits for: nobody checks in for one that is not paid. */
const getRemindedTrips = (state: RootState) =>
  state.tripsCollection.filter((trip) =>
    trip.getAllPNR().every(({ pnrCode }) => isTripPaid(state, pnrCode)),
  );

/** Differs as soon as other reminders are due. */
export const getRemindersKey = (state: RootState): string =>
  getRemindedTrips(state)
    .flatMap((trip) => trip.getAllLegs())
    .map((leg) =>
      [leg.legCode, leg.checkinStatus, leg.needsRebooking, leg.departureDateTime?.valueOf()].join(),
    )
    .concat(getLanguage(state))
    .join();

/**
 * Reminds of each check-in that opens for a trip of this device, in place of the reminders so far.
 */
export const updateReminders = (): AppThunk<Promise<void>> => (_dispatch, getState) =>
  LocalNotificationsResolver.getInstance().updateScheduledNotificationsForPNR(() =>
    getRemindedTrips(getState()),
  );
