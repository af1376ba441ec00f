import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isNotFound } from '#/services/incidents';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';

import { registerNewTrip } from './registerNewTrip';
import { persistNewTrips } from './persistTrips';
import { addTripToProfile, findTrips } from './tripActions';

interface BookedTrip {
  code: string;
  lastName: string;
  leftBy?: string;
}

/**
 * Fetches a trip that was just booked, stores it, and adds it to the member's list, all in the
 * background. Resolves with undefined if the trip no longer exists.
 */
export const fetchBookedTrip =
  ({ leftBy, ...search }: BookedTrip): AppThunk<Promise<PNRUIModel | undefined | Failure>> =>
  async (dispatch) => {
    const result = await restrictDispatch(dispatch, { showsFailure: false })(
      findTrips(search, leftBy),
    );
    // A hold that was not paid in time no longer exists.
    if (isFailure(result)) return isNotFound(result.incident) ? undefined : result;
    const [trip] = result;
    if (!trip) return undefined;
    dispatch(registerNewTrip(trip));
    void dispatch(addTripToProfile(trip));
    await dispatch(persistNewTrips());
    return trip;
  };
