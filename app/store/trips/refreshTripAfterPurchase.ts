import { hasLanded } from '#/models/trips/legProgress';
import { getIsAnyUserCheckedIn } from '#/models/trips/travelerCheckin';
import { actionableCodes, isNotFound } from '#/services/incidents';
import { updateEngagementPnrs } from '#/store/api/engagementActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { fetchBoardingPasses } from './fetchBoardingPasses';
import { refreshTrip } from './tripActions';

/**
 * Brings the new seats, bags and passes of a trip that something was ordered for. Answers whether all have come; of a
 * trip that exists no longer nothing will.
 */
export const refreshTripAfterPurchase =
  (pnrCode: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const trip = await suppressErrorOverlay(dispatch)(refreshTrip({ pnrCode }));
    if (isFailure(trip)) return isNotFound(trip.incident);
    if (!trip) return true;
    dispatch(updateEngagementPnrs([trip]));
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    if (trip.tsaRequired) return true;
    const checkedIn = trip
      .getAllLegs()
      .filter((leg) => getIsAnyUserCheckedIn(trip, leg.legCode) && !hasLanded(leg));
    for (const { legCode } of checkedIn) {
      const passes = await dispatch(fetchBoardingPasses({ pnrCode, legCode }));
      if (isFailure(passes) && passes.incident.hasNoResponse) return false;
    }
    return true;
  };

/**
 * The airline takes nothing more of what was begun: another phone was faster, the flight was canceled, or its check-in
 * has closed. The trip shows that.
 */
export const refreshTripIfRejected =
  (pnrCode: string, answer: unknown): AppThunk =>
  (dispatch) => {
    if (isFailure(answer) && answer.incident.actionable === actionableCodes.ABORT) {
      void dispatch(refreshTripAfterPurchase(pnrCode));
    }
  };
