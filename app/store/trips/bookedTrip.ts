import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { storage } from '#/platform/storage';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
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

/** Answers nothing where the trip exists no longer. */
const bringTrip =
  (booked: BookedTrip): AppThunk<Promise<PNRUIModel | undefined | Failure>> =>
  async (dispatch) => {
    const found = await shownByScreen(dispatch)(findTrips(booked));
    if (isFailure(found) && found.incident.status !== NOT_FOUND) return found;
    const [trip] = isFailure(found) ? [] : found;
    if (trip) {
      dispatch(announceTrip(trip));
      void dispatch(addTripToProfile(trip));
      await writeStore();
    }
    await storage.removeItem(BOOKED_TRIP).catch(() => undefined);
    return trip;
  };

/**
 * Brings a trip that was just booked to this device, and to the member's list, without being asked. Where that
 * fails, the next connection or start does it.
 */
export const readBookedTrip = (): AppThunk<Promise<PNRUIModel | undefined>> => async (dispatch) => {
  const kept = await storage.getItem(BOOKED_TRIP).catch(() => null);
  const answer = kept && (await dispatch(bringTrip(JSON.parse(kept) as BookedTrip)));
  return answer && !isFailure(answer) ? answer : undefined;
};

/** Answers whether the device holds the trip now, or has no longer to wait for it. */
export const keepBookedTrip =
  (trip: BookedTrip): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    await storage.setItem(BOOKED_TRIP, JSON.stringify(trip)).catch(() => undefined);
    return !isFailure(await dispatch(bringTrip(trip)));
  };
