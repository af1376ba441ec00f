import { associateMember } from '#/flows/actions/associateMember';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { registerNewTrip } from '#/store/trips/registerNewTrip';
import { persistNewTrips } from '#/store/trips/persistTrips';
import { addTripToProfile, findTrips, type TripSearch } from '#/store/trips/tripActions';
import { removeOldTrips, isTripOutdated } from '#/store/trips/updateTripsCollection';

/**
 * Finds trips and adds them to this device, and to the account of a signed-in member. Resolves with
 * an empty list if none match.
 */
export const addTrips =
  (search: TripSearch): AppThunk<Promise<PNRUIModel[] | Failure | 'too-old'>> =>
  async (dispatch) => {
    const found = await dispatch(findTrips(search));
    if (isFailure(found) || found.length === 0) {
      const reservationType = 'code' in search ? 'TICKET' : 'FREQUENT_FLYER';
      dispatch(TrackingActions.trackEventReservationNotFound({ reservationType }));
      return found;
    }
    dispatch(TrackingActions.trackEventReservationFound());
    if (found.every(isTripOutdated)) {
      dispatch(removeOldTrips());
      return 'too-old';
    }
    found.forEach((pnr) => dispatch(registerNewTrip(pnr)));
    await Promise.all(
      found.flatMap((pnr) => [
        dispatch(associateMember(pnr, 'code' in search ? '' : search.frequentFlyerNumber)),
        dispatch(addTripToProfile({ pnrCode: pnr.pnrCode })),
      ]),
    );
    void dispatch(persistNewTrips());
    return found;
  };
