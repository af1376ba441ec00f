import { LocalNotificationsResolver } from '#/services/LocalNotificationsResolver';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { isTripPaid } from '#/store/purchases/purchaseStatus';
import { getLanguage } from '#/store/sessionSelectors';

const getRemindedTrips = (state: RootState) =>
  state.tripsCollection.filter((trip) =>
    trip.getAllPNR().every(({ pnrCode }) => isTripPaid(state, pnrCode)),
  );

export const getRemindersKey = (state: RootState): string =>
  getRemindedTrips(state)
    .flatMap((trip) => trip.getAllLegs())
    .map((leg) =>
      [leg.legCode, leg.checkinStatus, leg.needsRebooking, leg.departureDateTime?.valueOf()].join(),
    )
    .concat(getLanguage(state))
    .join();

export const updateReminders = (): AppThunk<Promise<void>> => (_dispatch, getState) =>
  LocalNotificationsResolver.getInstance().updateScheduledNotificationsForPNR(() =>
    getRemindedTrips(getState()),
  );
