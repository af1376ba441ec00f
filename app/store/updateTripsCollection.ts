import { recordNonFatalError } from '#/config/recordNonFatalError';
import { isTripOwnedByAnotherMember } from '#/models/trips/isTripOwnedByAnotherMember';
import { hasLandedMoreThanTenDaysBeforeNow } from '#/models/trips/legProgress';
import { isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getPNRShouldUpdate } from '#/models/trips/reservationRefresh';
import { isClockSynced } from '#/platform/clock';
import { Navigation } from '#/platform/navigation';
import { filterStable } from '#/reducers/filterStable';
import type { SavedTrip } from '#/reducers/tripsCollection';
import { retrieveMultipleDestinationInfo } from '#/store/api/contentActions';
import { cleanOldPNRs, removeOrphanedTripData } from '#/store/api/tripCollectionActions';
import type { AppThunk } from '#/store/asyncActions';
import { getLanguage, getMember } from '#/store/sessionSelectors';
import { getAllPNRFromTripCollection } from '#/store/api/reservationSelectors';
import { refreshStoredTrips } from '#/store/trips/refreshStoredTrips';

/** Ten days after its landing. Whoever has paid for a flight that was cancelled keeps the trip until they have another one. */
export const isTripOutdated = (pnr: PNRUIModel): boolean => {
  const legs = pnr.getAllLegs();
  if (isPaidPNR(pnr.reservationStatus) && legs.some((leg) => leg.isCanceled)) return false;
  const lastLeg = legs.at(-1);
  return lastLeg !== undefined && hasLandedMoreThanTenDaysBeforeNow(lastLeg);
};

/**
 * Drops the trips that are long over, those that another tab has kept of another member, and what hangs on trips that are
 * gone. By the device's clock alone nothing is over.
 */
export const removeOldTrips = (): AppThunk => (dispatch, getState) => {
  if (!isClockSynced()) return;
  const member = getMember(getState());
  const isOver = (pnr: PNRUIModel) =>
    isTripOutdated(pnr) || (member !== null && isTripOwnedByAnotherMember(pnr, member));
  const isKept = (trip: SavedTrip): boolean => {
    if (trip.isEmpty()) recordNonFatalError('Empty trip bug');
    return trip.isEmpty() || !trip.getAllPNR().every(isOver);
  };
  dispatch(cleanOldPNRs(filterStable(getState().tripsCollection, isKept)));
  // What is open may still need it.
  if (!Navigation.canGoBack()) dispatch(removeOrphanedTripData());
};

/**
 * Drops the trips that are long over, and brings the others up to date: what is told about their destinations,
 * the reservations that are still to fly, and the reminders of their check-in. It answers whether all could be
 * read; what could not stays as it is.
 */
export const updateTripsCollection =
  (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
    dispatch(removeOldTrips());
    const reservations = getAllPNRFromTripCollection(getState());
    const airports = reservations
      .flatMap((pnr) => pnr.getAllLegs())
      .map(({ arrivalAirportCode }) => arrivalAirportCode);
    void dispatch(retrieveMultipleDestinationInfo(getLanguage(getState()), airports));

    return dispatch(refreshStoredTrips(reservations.filter(getPNRShouldUpdate)));
  };
