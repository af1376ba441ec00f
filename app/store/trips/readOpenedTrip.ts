import { chooseLookup } from '#/models/trips/lookupChoice';
import { isConnected } from '#/platform/network';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { refreshLiveStatus } from '#/store/trips/refreshLiveStatus';
import { refreshTrip } from '#/store/trips/tripActions';

/**
 * Reads what an opened trip still lacks: the whole reservation where only its summary is known, and then how its
 * flights stand. Without a connection the trip stays as it is.
 */
export const readOpenedTrip =
  ({ pnrCode }: { pnrCode: string }): AppThunk<Promise<Failure | void>> =>
  async (dispatch, getState) => {
    const pnr = getPNRUIModelByPNRCode(getState(), pnrCode);
    if (!pnr || !isConnected()) return undefined;
    const isWhole = chooseLookup(pnr).previousInfoPNRLoockup && pnr.carts.getAllCarts().length > 0;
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
