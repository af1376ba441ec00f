import { recordNonFatalError } from '#/config/recordNonFatalError';
import { getEarliestPNRShouldUpdateTimeInMilliseconds } from '#/models/trips/checkinTiming';
import { hasLandedMoreThanTenDaysBeforeNow } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getPNRShouldUpdate } from '#/models/trips/reservationRefresh';
import { keepOnly } from '#/reducers/keepOnly';
import type { SavedTrip } from '#/reducers/tripsCollection';
import { LocalNotificationsResolver } from '#/services/LocalNotificationsResolver';
import { Scheduler } from '#/services/Scheduler';
import { retrieveMultipleDestinationInfo } from '#/store/api/contentActions';
import { cleanOldPNRs } from '#/store/api/tripCollectionActions';
import type { AppThunk } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';
import { getAllPNRFromTripCollection } from '#/store/trips/legTimes';
import { refreshTrip } from '#/store/trips/tripActions';

/** The airline opens check-in on time, and its records a little later. */
const PATIENCE = 60_000;

const isLongOver = (pnr: PNRUIModel): boolean => {
  const lastLeg = pnr.getAllLegs().at(-1);
  return lastLeg !== undefined && hasLandedMoreThanTenDaysBeforeNow(lastLeg);
};

const isKept = (trip: SavedTrip): boolean => {
  if (trip.isEmpty()) recordNonFatalError('Empty trip bug');
  return trip.isEmpty() || !trip.getAllPNR().every(isLongOver);
};

/** Reads a trip again when the check-in of its next leg opens. */
const planRefresh =
  (pnr: PNRUIModel): AppThunk =>
  (dispatch) => {
    const wait = getEarliestPNRShouldUpdateTimeInMilliseconds(pnr);
    if (wait <= 0 || !pnr.lastName) return;
    const { pnrCode } = pnr;
    Scheduler.getInstance().add(
      wait + PATIENCE,
      () => void dispatch(refreshTrip({ pnrCode })),
      `${pnrCode}_${pnr.lastName}`,
    );
  };

/**
 * Drops the trips that are long over, and brings the others up to date: what is told about their destinations,
 * the reservations that are still to fly, and the reminders of their check-in. It settles when all is read,
 * and what cannot be read stays as it is.
 */
export const updateTripsCollection = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(cleanOldPNRs(keepOnly(getState().tripsCollection, isKept)));
  const reservations = getAllPNRFromTripCollection(getState());
  const airports = reservations
    .flatMap((pnr) => pnr.getAllLegs())
    .map(({ arrivalAirportCode }) => arrivalAirportCode);
  void dispatch(retrieveMultipleDestinationInfo(getLanguage(getState()), airports));

  const coming = reservations.filter(getPNRShouldUpdate);
  if (coming.length === 0) return;
  await Promise.all(coming.map(({ pnrCode }) => dispatch(refreshTrip({ pnrCode }))));
  const { tripsCollection } = getState();
  void LocalNotificationsResolver.getInstance().updateScheduledNotificationsForPNR(tripsCollection);
  getAllPNRFromTripCollection(getState()).forEach((pnr) => dispatch(planRefresh(pnr)));
};
