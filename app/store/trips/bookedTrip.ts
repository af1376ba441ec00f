import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { storage } from '#/platform/storage';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { writeStore } from '#/store/persistence/writeStore';
import { shownByScreen } from '#/store/shownByScreen';

import { announceTrip } from './announceTrip';
import { addTripToProfile, findTrips } from './tripActions';

/** Names a new booking until the device holds its trip. */
const BOOKED_TRIP = 'booked-trip';

/** It was held, and has lapsed meanwhile. */
const NOT_FOUND = 404;

interface BookedTrip {
  code: string;
  lastName: string;
}

/**
 * Brings a trip that was just booked to this device, and to the member's list, without being asked. Where that
 * fails, the next connection or start does it.
 */
export const readBookedTrip = (): AppThunk<Promise<PNRUIModel | undefined>> => async (dispatch) => {
  const kept = await storage.getItem(BOOKED_TRIP).catch(() => null);
  if (!kept) return undefined;
  const found = await shownByScreen(dispatch)(findTrips(JSON.parse(kept) as BookedTrip));
  if (isFailure(found) && found.incident.status !== NOT_FOUND) return undefined;
  const [trip] = isFailure(found) ? [] : found;
  if (trip) {
    dispatch(announceTrip(trip));
    void dispatch(addTripToProfile(trip));
    await writeStore();
  }
  await storage.removeItem(BOOKED_TRIP).catch(() => undefined);
  return trip;
};

export const keepBookedTrip =
  (trip: BookedTrip): AppThunk<Promise<PNRUIModel | undefined>> =>
  async (dispatch) => {
    await storage.setItem(BOOKED_TRIP, JSON.stringify(trip)).catch(() => undefined);
    return dispatch(readBookedTrip());
  };
