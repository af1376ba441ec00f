import { chooseLookup } from '#/models/trips/lookupChoice';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isConnected } from '#/platform/network';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

import { refreshLiveStatus } from './refreshLiveStatus';
import { getPNRUIModelByPNRCode } from './reservationSelectors';
import { refreshTrip } from './tripActions';

export const isFullyLoaded = (pnr: PNRUIModel): boolean =>
  chooseLookup(pnr).previousInfoPNRLoockup && pnr.carts.getAllCarts().length > 0;

/**
 * Fetches what an opened trip lacks: the whole reservation if only its summary is known, and then
 * the live status of its flights. Does nothing without a connection.
 */
export const fetchMissingTripDetails =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<Failure | void>> =>
  async (dispatch, getState) => {
    const pnr = getPNRUIModelByPNRCode(getState(), pnrCode);
    if (!pnr || !isConnected()) return undefined;
    const wasFullyLoaded = isFullyLoaded(pnr);
    const trip = wasFullyLoaded ? pnr : await dispatch(refreshTrip({ pnrCode }));
    if (isFailure(trip)) return trip;
    const legs = trip?.getAllLegs() ?? [];
    await Promise.all(
      legs.map(({ legCode }) =>
        dispatch(refreshLiveStatus({ pnrCode, legCode, isForced: !wasFullyLoaded })),
      ),
    );
    return undefined;
  };
