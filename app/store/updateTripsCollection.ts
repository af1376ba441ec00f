import { recordNonFatalError } from '#/config/recordNonFatalError';
import { hasLandedMoreThanTenDaysBeforeNow } from '#/models/trips/legProgress';
import type { SavedTrip } from '#/reducers/tripsCollection';
import { retrieveMultipleDestinationInfo } from '#/store/api/contentActions';
import { cleanOldPNRs } from '#/store/api/tripCollectionActions';
import type { AppThunk } from '#/store/asyncActions';

/** A trip goes ten days after its first reservation has ended. */
const isKept = (trip: SavedTrip): boolean => {
  if (trip.isEmpty()) recordNonFatalError('Empty trip bug');
  const lastLeg = trip.getAllLegs().at(-1);
  return lastLeg === undefined || !hasLandedMoreThanTenDaysBeforeNow(lastLeg);
};

/** Drops the trips that are long over, and loads what is told about the destinations of the others. */
export const updateTripsCollection = (): AppThunk => (dispatch, getState) => {
  const { tripsCollection, language } = getState();
  const trips = tripsCollection.filter(isKept);
  dispatch(cleanOldPNRs(trips));
  const airports = trips
    .flatMap((trip) => trip.getAllPNR())
    .flatMap((pnr) => pnr.getAllLegs())
    .map(({ arrivalAirportCode }) => arrivalAirportCode);
  void dispatch(retrieveMultipleDestinationInfo(language.language, airports));
};
