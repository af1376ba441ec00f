import { hasLanded } from '#/models/trips/legProgress';
import { getIsAnyUserCheckedIn } from '#/models/trips/travelerCheckin';
import { storage } from '#/platform/storage';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { writeStore } from '#/store/persistence/persistor';
import { shownByScreen } from '#/store/shownByScreen';

import { readPasses } from './readPasses';
import { refreshTrip } from './tripActions';

/** Names a trip from before its order is sent until the device holds what the order has changed. */
const ORDERED_TRIP = 'ordered-trip';

/** An order is sent all the same when the device cannot write it down. */
export const rememberOrder = (pnrCode = ''): Promise<void> =>
  storage.setItem(ORDERED_TRIP, pnrCode).catch(() => undefined);

/**
 * Brings the new seats, bags and passes of a trip that something was ordered for, behind whatever is on the
 * screen. The app may have ended before the answer came, or before it was kept: then the next start does it.
 */
export const readOrderedTrip = (): AppThunk<Promise<void>> => async (dispatch) => {
  const pnrCode = await storage.getItem(ORDERED_TRIP).catch(() => null);
  if (!pnrCode) return;
  const trip = await shownByScreen(dispatch)(refreshTrip({ pnrCode }));
  if (!trip || isFailure(trip)) return;
  const checkedIn = trip
    .getAllLegs()
    .filter((leg) => getIsAnyUserCheckedIn(trip, leg.legCode) && !hasLanded(leg));
  for (const { legCode } of trip.tsaRequired ? [] : checkedIn) {
    const passes = await dispatch(readPasses({ pnrCode, legCode }));
    if (isFailure(passes) && passes.incident.isUnanswered) return;
  }
  await writeStore();
  await storage.removeItem(ORDERED_TRIP).catch(() => undefined);
};
