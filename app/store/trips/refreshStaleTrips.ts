import { getShouldBeVisibleInHome, hadAllLegsLanded } from '#/models/trips/legProgress';
import { isHoldExpired, isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { now } from '#/platform/clock';
import { waitForIdle } from '#/platform/idle';
import { isConnected } from '#/platform/network';
import { setRequestTimes } from '#/reducers/requestTimes';
import type { AppThunk } from '#/store/asyncActions';

import { isFullyLoaded } from './fetchMissingTripDetails';
import { refreshStoredTrips } from './refreshStoredTrips';
import { getAllActivePNRFromTripCollection } from './tripSelectors';

const MINUTE = 60_000;

const isOnHold = (pnr: PNRUIModel): boolean =>
  !isPaidPNR(pnr.reservationStatus) && !isHoldExpired(pnr);

/**
 * True for trips that are refreshed every minute: those on Home, because check-in opens and closes
 * and another device may change seats, and holds, because they may be paid elsewhere and must not
 * be paid twice.
 */
const isUrgent = (pnr: PNRUIModel): boolean =>
  isOnHold(pnr) || pnr.getAllLegs().some((leg) => getShouldBeVisibleInHome(pnr, leg));

/**
 * Trips become stale after an hour. Urgent ones, and those last fetched before the user opened the
 * screen, become stale after 30 seconds.
 */
const isStale = (pnr: PNRUIModel, requestedAt = 0, visibleSince = 0): boolean => {
  const time = now().getTime();
  const fetchTimes = [pnr.updatedTime?.valueOf() ?? 0, requestedAt];
  // Ignore times in the future: they were stored while the device's clock was ahead.
  const last = Math.max(0, ...fetchTimes.filter((fetchTime) => fetchTime <= time));
  return time - last >= (last < visibleSince || isUrgent(pnr) ? 0.5 : 60) * MINUTE;
};

/**
 * Refreshes the trips that may have changed at the airline, until they are over. If only the summary
 * of an upcoming trip is known, the trip is fetched when the user opens it.
 */
export const refreshStaleTrips =
  (visibleSince?: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await waitForIdle();
    if (!isConnected()) return;
    const { requestTimes } = getState();
    const staleTrips = getAllActivePNRFromTripCollection(getState()).filter(
      (pnr) =>
        (isFullyLoaded(pnr) || isOnHold(pnr) || hadAllLegsLanded(pnr.getAllLegs())) &&
        isStale(pnr, requestTimes[pnr.pnrCode], visibleSince),
    );
    if (staleTrips.length === 0) return;
    dispatch(
      setRequestTimes({ keys: staleTrips.map(({ pnrCode }) => pnrCode), time: now().getTime() }),
    );
    await dispatch(refreshStoredTrips(staleTrips));
  };
