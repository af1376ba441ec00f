import { hasLiveStatus } from '#/models/trips/flightTimes';
import { getFlightNumber } from '#/models/trips/itinerary';
import { SEGMENT_FLIGHT_STATUS } from '#/models/trips/segmentFlightStatus';
import type { SegmentStatusUIModel } from '#/models/trips/SegmentStatusUIModel';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import { getDeviceTime } from '#/platform/clock';
import { setRequestTimes } from '#/reducers/requestTimes';
import { ApiService } from '#/services/ApiService';
import { tripCollectionActionTypes } from '#/reducers/actionTypes';
import type { AppThunk } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { toLegKey } from './legTimes';
import { getLegUIModelByPNRCodeAndLegCode } from './reservationSelectors';

/**
 * Home, My trips and the flight details all request the status when they appear, often right after
 * one another.
 */
const MIN_INTERVAL_MS = 30_000;

/** The status is refreshed in the background, so failures are ignored. */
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

/** TJX segments are walks over the border bridge, not flights. */
const needsLiveStatus = (flight: SegmentUIModel): boolean =>
  !flight.isTJXSegment() &&
  hasLiveStatus(flight) &&
  flight.flightStatus !== SEGMENT_FLIGHT_STATUS.ARRIVED;

interface LiveLeg {
  pnrCode: string;
  legCode: string;
  /**
   * Fetches the status even if it was just fetched, because the user has asked for it or the leg
   * itself is new.
   */
  isForced?: boolean;
}

/**
 * Fetches the live status of the flights of a stored leg, which exists from three days before the
 * departure. Times, gates and terminals are stored in the leg. If the status cannot be fetched, the
 * leg stays as it is.
 */
export const refreshLiveStatus =
  ({ pnrCode, legCode, isForced = false }: LiveLeg): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const legKey = toLegKey(pnrCode, legCode);
    const time = getDeviceTime();
    if (!isForced && time - (getState().requestTimes[legKey] ?? 0) < MIN_INTERVAL_MS) return;
    dispatch(setRequestTimes({ keys: [legKey], time }));
    const leg = getLegUIModelByPNRCodeAndLegCode(getState(), pnrCode, legCode);
    const storefront = getStorefront(getState());
    const flights = (leg?.segments ?? []).filter(needsLiveStatus);
    const results = await Promise.all(flights.map((flight) => fetchStatus(storefront, flight)));
    const statuses = results.flat();
    if (statuses.length === 0) {
      dispatch(setRequestTimes({ keys: [legKey] }));
      return;
    }
    dispatch({
      type: tripCollectionActionTypes.UPDATE_LIVE_STATUS,
      payload: { pnrCode, legCode, statuses },
    });
  };
