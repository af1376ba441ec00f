import { recordNonFatalError } from '#/config/recordNonFatalError';
import { isPassNeeded } from '#/models/trips/isPassNeeded';
import { hasLandedMoreThanTenDaysBeforeNow } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getPNRShouldUpdate } from '#/models/trips/reservationRefresh';
import { checkIsTimeKnown } from '#/platform/clock';
import { keepOnly } from '#/reducers/keepOnly';
import { isLeftBehind, type SavedTrip } from '#/reducers/tripsCollection';
import { retrieveMultipleDestinationInfo } from '#/store/api/contentActions';
import { cleanOldPNRs } from '#/store/api/tripCollectionActions';
import type { AppThunk } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';
import { getAllPNRFromTripCollection } from '#/store/trips/legTimes';
import { readTrips } from '#/store/trips/readTrips';

const isLongOver = (pnr: PNRUIModel): boolean => {
  const lastLeg = pnr.getAllLegs().at(-1);
  return lastLeg !== undefined && hasLandedMoreThanTenDaysBeforeNow(lastLeg);
};

/** Of a member who was signed out it has stayed for its passes alone, whoever is signed in now. */
const isUsedUp = (pnr: PNRUIModel): boolean => isLeftBehind(pnr) && !isPassNeeded(pnr);

/**
 * Drops the trips that are long over, those that a member has left here once their passes are not needed any more, and
 * the passes of flights that no trip has. By the device's clock alone nothing is over.
 */
export const dropOldTrips = (): AppThunk => (dispatch, getState) => {
  if (!checkIsTimeKnown()) return;
  const isOver = (pnr: PNRUIModel) => isLongOver(pnr) || isUsedUp(pnr);
  const isKept = (trip: SavedTrip): boolean => {
    if (trip.isEmpty()) recordNonFatalError('Empty trip bug');
    return trip.isEmpty() || !trip.getAllPNR().every(isOver);
  };
  dispatch(cleanOldPNRs(keepOnly(getState().tripsCollection, isKept)));
};

/**
 * Drops the trips that are long over, and brings the others up to date: what is told about their destinations,
 * the reservations that are still to fly, and the reminders of their check-in. It answers whether all could be
 * read; what could not stays as it is.
 */
export const updateTripsCollection =
  (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
    dispatch(dropOldTrips());
    const reservations = getAllPNRFromTripCollection(getState());
    const airports = reservations
      .flatMap((pnr) => pnr.getAllLegs())
      .map(({ arrivalAirportCode }) => arrivalAirportCode);
    void dispatch(retrieveMultipleDestinationInfo(getLanguage(getState()), airports));

    return dispatch(readTrips(reservations.filter(getPNRShouldUpdate)));
  };
