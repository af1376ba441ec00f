import { hasLanded } from '#/models/trips/legProgress';
import { getIsAnyUserCheckedIn } from '#/models/trips/travelerCheckin';
import { actionableCodes, isNotFound } from '#/services/incidents';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { updateEngagementPnrs } from '#/store/tracking/engagementActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { fetchBoardingPasses } from './fetchBoardingPasses';
import { persistBoardingPasses } from './persistTrips';
import { refreshTrip } from './tripActions';

/**
 * Fetches the new seats, bags and boarding passes of a trip after an order. Resolves with false if
 * that has to be repeated, which is not the case for a trip that no longer exists.
 */
export const refreshTripAfterPurchase =
  (pnrCode: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const trip = await restrictDispatch(dispatch, { showsFailure: false })(
      refreshTrip({ pnrCode }),
    );
    if (isFailure(trip)) return isNotFound(trip.incident);
    if (!trip) return true;
    dispatch(updateEngagementPnrs([trip]));
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    if (trip.tsaRequired) return true;
    const checkedInLegs = trip
      .getAllLegs()
      .filter((leg) => getIsAnyUserCheckedIn(trip, leg.legCode) && !hasLanded(leg));
    for (const { legCode } of checkedInLegs) {
      const passes = await dispatch(fetchBoardingPasses({ pnrCode, legCode }));
      if (isFailure(passes) && passes.incident.hasNoResponse) return false;
    }
    if (checkedInLegs.length > 0) await dispatch(persistBoardingPasses());
    return true;
  };

/**
 * Refreshes the trip if the server has rejected a change for good: another device was faster, the
 * flight was canceled, or its check-in has closed.
 */
export const refreshTripIfRejected =
  (pnrCode: string, result: unknown): AppThunk =>
  (dispatch) => {
    if (isFailure(result) && result.incident.actionable === actionableCodes.ABORT) {
      void dispatch(refreshTripAfterPurchase(pnrCode));
    }
  };
