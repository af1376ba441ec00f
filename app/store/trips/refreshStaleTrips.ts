import { getShouldBeVisibleInHome } from '#/models/trips/legProgress';
import { hasHoldEnded, isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { now } from '#/platform/clock';
import { whenIdle } from '#/platform/idle';
import { isConnected } from '#/platform/network';
import { noteAsked } from '#/reducers/asked';
import type { AppThunk } from '#/store/asyncActions';

import { checkIsWhole } from './readOpenedTrip';
import { readTrips } from './readTrips';
import { getAllActivePNRFromTripCollection } from './tripSelectors';

const MINUTE = 60_000;

const isHeld = (pnr: PNRUIModel): boolean =>
  !isPaidPNR(pnr.reservationStatus) && !hasHoldEnded(pnr);

/**
 * How long the news of a trip stays fresh. On Home it is read with every minute: check-in opens and closes, and
 * another phone changes seats. So is what can be paid elsewhere, and must not be paid twice.
 */
const getFreshTime = (pnr: PNRUIModel): number =>
  (isHeld(pnr) || pnr.getAllLegs().some((leg) => getShouldBeVisibleInHome(pnr, leg)) ? 0.5 : 60) *
  MINUTE;

const isStale = (pnr: PNRUIModel, askedAt = 0): boolean => {
  const time = now().getTime();
  const looks = [pnr.updatedTime?.valueOf() ?? 0, askedAt];
  // What comes from the future is of a clock that was ahead, and tells nothing.
  const last = Math.max(0, ...looks.filter((look) => look <= time));
  return time - last >= getFreshTime(pnr);
};

/**
 * Reads the coming trips anew of which the airline may know more by now: check-in has opened, or somebody has
 * changed or paid them elsewhere. What only a summary is known of is read when it is opened.
 */
export const refreshStaleTrips = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await whenIdle();
  if (!isConnected()) return;
  const { asked } = getState();
  const stale = getAllActivePNRFromTripCollection(getState()).filter(
    (pnr) => (checkIsWhole(pnr) || isHeld(pnr)) && isStale(pnr, asked[pnr.pnrCode]),
  );
  if (stale.length === 0) return;
  dispatch(noteAsked({ names: stale.map(({ pnrCode }) => pnrCode), time: now().getTime() }));
  await dispatch(readTrips(stale));
};
