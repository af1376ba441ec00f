import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isNotFound } from '#/services/incidents';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';

import { registerNewTrip } from './registerNewTrip';
import { persistNewTrips } from './persistNewTrips';
import { addTripToProfile, findTrips } from './tripActions';

interface BookedTrip {
  code: string;
  lastName: string;
  /** Whose it is, where they were signed out since. */
  leftBy?: string;
}

/**
 * Brings a trip that was just booked to this device, and to the member's list, without being asked. Answers nothing
 * where it exists no longer.
 */
export const fetchBookedTrip =
  ({ leftBy, ...booked }: BookedTrip): AppThunk<Promise<PNRUIModel | undefined | Failure>> =>
  async (dispatch) => {
    const found = await suppressErrorOverlay(dispatch)(findTrips(booked, leftBy));
    // It was held, and has lapsed meanwhile.
    if (isFailure(found)) return isNotFound(found.incident) ? undefined : found;
    const [trip] = found;
    if (!trip) return undefined;
    dispatch(registerNewTrip(trip));
    void dispatch(addTripToProfile(trip));
    await dispatch(persistNewTrips());
    return trip;
  };
