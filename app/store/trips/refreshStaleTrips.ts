import { getShouldBeVisibleInHome } from '#/models/trips/legProgress';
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
 * Whether the news of a trip are read with every minute. On Home they are: check-in opens and closes, and another phone
 * changes seats. So is what can be paid elsewhere, and must not be paid twice.
 */
const isUrgent = (pnr: PNRUIModel): boolean =>
  isOnHold(pnr) || pnr.getAllLegs().some((leg) => getShouldBeVisibleInHome(pnr, leg));

/** Whoever comes to look, since then, finds every trip as it was moved elsewhere. */
const isStale = (pnr: PNRUIModel, askedAt = 0, seenSince = 0): boolean => {
  const time = now().getTime();
  const looks = [pnr.updatedTime?.valueOf() ?? 0, askedAt];
  // What comes from the future is of a clock that was ahead, and tells nothing.
  const last = Math.max(0, ...looks.filter((look) => look <= time));
  return time - last >= (last < seenSince || isUrgent(pnr) ? 0.5 : 60) * MINUTE;
};

/**
 * Reads the coming trips anew of which the airline may know more by now: check-in has opened, or somebody has
 * changed or paid them elsewhere. What only a summary is known of is read when it is opened.
 */
export const refreshStaleTrips =
  (seenSince?: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await waitForIdle();
    if (!isConnected()) return;
    const { requestTimes } = getState();
    const stale = getAllActivePNRFromTripCollection(getState()).filter(
      (pnr) =>
        (isFullyLoaded(pnr) || isOnHold(pnr)) && isStale(pnr, requestTimes[pnr.pnrCode], seenSince),
    );
    if (stale.length === 0) return;
    dispatch(
      setRequestTimes({ names: stale.map(({ pnrCode }) => pnrCode), time: now().getTime() }),
    );
    await dispatch(refreshStoredTrips(stale));
  };
