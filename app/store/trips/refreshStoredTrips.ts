import { getEarliestPNRShouldUpdateTimeInMilliseconds } from '#/models/trips/checkinTiming';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { Scheduler } from '#/services/Scheduler';
import { getAllPNRFromTripCollection } from '#/store/api/reservationSelectors';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { getPurchaseStatus } from '#/store/purchases/purchaseStatus';

import { refreshTrip } from './tripActions';

/** The airline opens check-in on time, and its records a little later. */
const CHECKIN_OPENING_DELAY_MS = 60_000;

/** Reads a trip again when the check-in of its next leg opens. */
const scheduleRefresh =
  (pnr: PNRUIModel): AppThunk =>
  (dispatch) => {
    const wait = getEarliestPNRShouldUpdateTimeInMilliseconds(pnr);
    if (wait <= 0 || !pnr.lastName) return;
    const { pnrCode } = pnr;
    Scheduler.getInstance().add(
      wait + CHECKIN_OPENING_DELAY_MS,
      () => void dispatch(refreshTrip({ pnrCode })),
      `${pnrCode}_${pnr.lastName}`,
    );
  };

/** Reads saved trips anew. It answers whether all could be read; what could not stays as it is. */
export const refreshStoredTrips =
  (trips: readonly PNRUIModel[]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (trips.length === 0) return true;
    const answers = await Promise.all(
      trips.map(({ pnrCode }) => dispatch(refreshTrip({ pnrCode }))),
    );
    getAllPNRFromTripCollection(getState()).forEach((pnr) => dispatch(scheduleRefresh(pnr)));
    // The airline knows nothing more of a trip that nobody has paid in time.
    const isExpected = (pnrCode: string) =>
      getPurchaseStatus(getState(), pnrCode).kind === 'lapsed';
    return !answers.some(
      (answer, place) => isFailure(answer) && !isExpected(trips[place]!.pnrCode),
    );
  };
