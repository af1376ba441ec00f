import { DeviceUtils } from '#/config/DeviceUtils';
import { getDeviceTime } from '#/platform/clock';
import { device } from '#/platform/device';
import { waitForPaint } from '#/platform/idle';
import { type Position, position } from '#/platform/position';
import { setLoadingNearbyAirports } from '#/store/setLoadingNearbyAirports';
import { getNearbyAirports } from '#/store/api/airportActions';
import type { AppThunk } from '#/store/asyncActions';

const MAX_AGE_MS = 30 * 60 * 1000;
const POSITION_LOOKUP_TIMEOUT_MS = 5000;
const RADIUS_KM = 300;

const findPosition = async (): Promise<Position | undefined> => {
  try {
    const isAllowed = (await position.requestPermission()) === 'granted';
    return isAllowed ? await position.getPosition(POSITION_LOOKUP_TIMEOUT_MS) : undefined;
  } catch {
    return undefined;
  }
};

/** Looks which airports are near the device, unless that is known. Ends when the picker closes. */
export const loadNearbyAirports =
  (signal: AbortSignal): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (device.isEmulator && DeviceUtils.isIOS) return;
    const lastTime = getState().airport.lastSuccessfulNearbyAirportsCall;
    if (lastTime && getDeviceTime() - lastTime < MAX_AGE_MS) return;

    // The list is to be seen first.
    await waitForPaint();
    if (signal.aborted) return;
    dispatch(setLoadingNearbyAirports(true));
    const place = await findPosition();
    if (place && !signal.aborted)
      await dispatch(getNearbyAirports({ ...place, radius: RADIUS_KM }));
    else dispatch(setLoadingNearbyAirports(false));
  };
