import { hasLiveStatus } from '#/models/trips/flightTimes';
import { getFlightNumber } from '#/models/trips/itinerary';
import { SEGMENT_FLIGHT_STATUS } from '#/models/trips/segmentFlightStatus';
import type { SegmentStatusUIModel } from '#/models/trips/SegmentStatusUIModel';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import { getDeviceTime } from '#/platform/clock';
import { setRequestTimes } from '#/reducers/requestTimes';
import { ApiService } from '#/services/ApiService';
import { tripCollectionActionTypes } from '#/reducers/actionTypes';
import { getLegUIModelByPNRCodeAndLegCode } from '#/store/api/reservationSelectors';
import type { AppThunk } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { toLegKey } from './legTimes';

/** Home, My trips and the flight's own page all ask when they come into view, one soon after the other. */
const MIN_INTERVAL_MS = 30_000;

/** Nobody has asked for it by a press, so nobody hears of a failure. */
const fetchStatus = async (
  storefront: string,
  flight: SegmentUIModel,
): Promise<readonly SegmentStatusUIModel[]> => {
  const date = flight.departureDateTime?.format('YYYY-MM-DD') ?? '';
  const search = { flightNumber: getFlightNumber(flight), date };
  try {
    const { segmentCollection } = await ApiService.getFlightStatus(storefront, date, search);
    return segmentCollection.flatMap(({ segments }) => segments);
  } catch {
    return [];
  }
};

/** Nobody flies over the border bridge. */
const needsLiveStatus = (flight: SegmentUIModel): boolean =>
  !flight.isTJXSegment() &&
  hasLiveStatus(flight) &&
  flight.flightStatus !== SEGMENT_FLIGHT_STATUS.ARRIVED;

interface LiveLeg {
  pnrCode: string;
  legCode: string;
  /** Reads it in any case: somebody has asked for news, or the leg itself is new. */
  isForced?: boolean;
}

/**
 * Reads how the flights of a saved leg stand, from three days before they leave. Times, gates and terminals
 * are then those of the leg, wherever it is shown; what cannot be read stays as it is.
 */
export const refreshLiveStatus =
  ({ pnrCode, legCode, isForced = false }: LiveLeg): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const name = toLegKey(pnrCode, legCode);
    const time = getDeviceTime();
    if (!isForced && time - (getState().requestTimes[name] ?? 0) < MIN_INTERVAL_MS) return;
    dispatch(setRequestTimes({ names: [name], time }));
    const leg = getLegUIModelByPNRCodeAndLegCode(getState(), pnrCode, legCode);
    const storefront = getStorefront(getState());
    const flights = (leg?.segments ?? []).filter(needsLiveStatus);
    const answers = await Promise.all(flights.map((flight) => fetchStatus(storefront, flight)));
    const statuses = answers.flat();
    if (statuses.length === 0) {
      dispatch(setRequestTimes({ names: [name] }));
      return;
    }
    dispatch({
      type: tripCollectionActionTypes.UPDATE_LIVE_STATUS,
      payload: { pnrCode, legCode, statuses },
    });
  };
