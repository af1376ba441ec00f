import { getEarliestPNRShouldUpdateTimeInMilliseconds } from '#/models/trips/checkinTiming';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isNotFound } from '#/services/incidents';
import { Scheduler } from '#/services/Scheduler';
import { type AppThunk, isFailure } from '#/store/asyncActions';

import { getAllPNRFromTripCollection } from './reservationSelectors';
import { refreshTrip } from './tripActions';

/** The airline's records show an open check-in a little later than it opens. */
const CHECKIN_OPENING_DELAY_MS = 60_000;

const scheduleRefresh =
  (pnr: PNRUIModel): AppThunk =>
  (dispatch) => {
    const delay = getEarliestPNRShouldUpdateTimeInMilliseconds(pnr);
    if (delay <= 0 || !pnr.lastName) return;
    const { pnrCode } = pnr;
    Scheduler.getInstance().add(
      delay + CHECKIN_OPENING_DELAY_MS,
      () => void dispatch(refreshTrip({ pnrCode })),
      `${pnrCode}_${pnr.lastName}`,
    );
  };

export const refreshStoredTrips =
  (trips: readonly PNRUIModel[]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (trips.length === 0) return true;
    const results = await Promise.all(
      trips.map(({ pnrCode }) => dispatch(refreshTrip({ pnrCode }))),
    );
    getAllPNRFromTripCollection(getState()).forEach((pnr) => dispatch(scheduleRefresh(pnr)));
    return !results.some((result) => isFailure(result) && !isNotFound(result.incident));
  };
