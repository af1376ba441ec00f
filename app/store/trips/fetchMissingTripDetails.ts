import { chooseLookup } from '#/models/trips/lookupChoice';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isConnected } from '#/platform/network';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

import { refreshLiveStatus } from './refreshLiveStatus';
import { refreshTrip } from './tripActions';

/** Whether more of a trip is known than its summary in the member's list, which names no travellers. */
export const isFullyLoaded = (pnr: PNRUIModel): boolean =>
  chooseLookup(pnr).previousInfoPNRLoockup && pnr.carts.getAllCarts().length > 0;

/**
 * Reads what an opened trip still lacks: the whole reservation where only its summary is known, and then how its
 * flights stand. Without a connection the trip stays as it is.
 */
export const fetchMissingTripDetails =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<Failure | void>> =>
  async (dispatch, getState) => {
    const pnr = getPNRUIModelByPNRCode(getState(), pnrCode);
    if (!pnr || !isConnected()) return undefined;
    const isWhole = isFullyLoaded(pnr);
    const answer = isWhole ? pnr : await dispatch(refreshTrip({ pnrCode }));
    if (isFailure(answer)) return answer;
    const legs = answer?.getAllLegs() ?? [];
    await Promise.all(
      legs.map(({ legCode }) =>
        dispatch(refreshLiveStatus({ pnrCode, legCode, isForced: !isWhole })),
      ),
    );
    return undefined;
  };
