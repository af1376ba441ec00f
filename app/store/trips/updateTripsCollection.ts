import { recordNonFatalError } from '#/config/recordNonFatalError';
import { isTripOwnedByAnotherMember } from '#/models/trips/isTripOwnedByAnotherMember';
import {
  hasLandedMoreThanTenDaysBeforeNow,
  isFetchedAfterLanding,
} from '#/models/trips/legProgress';
import { isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getPNRShouldUpdate } from '#/models/trips/reservationRefresh';
import { isClockSynced } from '#/platform/clock';
import { Navigation } from '#/platform/navigation';
import { filterStable } from '#/reducers/filterStable';
import type { SavedTrip } from '#/reducers/tripsCollection';
import { retrieveMultipleDestinationInfo } from '#/store/api/contentActions';
import type { AppThunk } from '#/store/asyncActions';
import { getLanguage, getMember } from '#/store/sessionSelectors';

import { refreshStoredTrips } from './refreshStoredTrips';
import { getAllPNRFromTripCollection } from './reservationSelectors';
import { cleanOldPNRs, removeOrphanedTripData } from './tripCollectionActions';

/**
 * True ten days after the last landing. A paid trip with a canceled flight is never outdated,
 * because the travelers still need another flight.
 */
export const isTripOutdated = (pnr: PNRUIModel): boolean => {
  const legs = pnr.getAllLegs();
  if (isPaidPNR(pnr.reservationStatus) && legs.some((leg) => leg.isCanceled)) return false;
  const lastLeg = legs.at(-1);
  return (
    lastLeg !== undefined &&
    hasLandedMoreThanTenDaysBeforeNow(lastLeg) &&
    isFetchedAfterLanding(pnr)
  );
};

/**
 * Removes outdated trips, trips of another member that another browser tab has stored, and data
 * that belongs to no trip. Does nothing until the server's time is known, because the device's
 * clock may be wrong.
 */
export const removeOldTrips = (): AppThunk => (dispatch, getState) => {
  if (!isClockSynced()) return;
  const member = getMember(getState());
  const isObsolete = (pnr: PNRUIModel) =>
    isTripOutdated(pnr) || (member !== null && isTripOwnedByAnotherMember(pnr, member));
  const shouldKeep = (trip: SavedTrip): boolean => {
    if (trip.isEmpty()) recordNonFatalError('Empty trip bug');
    return trip.isEmpty() || !trip.getAllPNR().every(isObsolete);
  };
  dispatch(cleanOldPNRs(filterStable(getState().tripsCollection, shouldKeep)));
  // An open screen may still need the data of a removed trip.
  if (!Navigation.canGoBack()) dispatch(removeOrphanedTripData());
};

/**
 * Removes outdated trips, and refreshes the destination texts and the reservations of the others.
 * Resolves with false if a reservation could not be fetched; it then stays as it is.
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
