import { DeviceUtils } from '#/config/DeviceUtils';
import { getDeviceTime } from '#/platform/clock';
import { device } from '#/platform/device';
import { whenDrawn } from '#/platform/idle';
import { type Position, position } from '#/platform/position';
import { setLoadingNearbyAirports } from '#/store/airportActions';
import { getNearbyAirports } from '#/store/api/airportActions';
import type { AppThunk } from '#/store/asyncActions';

const HALF_AN_HOUR = 30 * 60 * 1000;
const TIME_LIMIT = 5000;
const RADIUS = 300;

const findPosition = async (): Promise<Position | undefined> => {
  try {
    const isAllowed = (await position.requestPermission()) === 'granted';
    return isAllowed ? await position.getPosition(TIME_LIMIT) : undefined;
  } catch {
    return undefined;
  }
};

/** Looks which airports are near the device, unless that is known. Ends when the picker closes. */
export const lookForNearbyAirports =
  (signal: AbortSignal): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (device.isEmulator && DeviceUtils.isIOS) return;
    const lastTime = getState().airport.lastSuccessfulNearbyAirportsCall;
    if (lastTime && getDeviceTime() - lastTime < HALF_AN_HOUR) return;

    // The list is to be seen first.
    await whenDrawn();
    if (signal.aborted) return;
    dispatch(setLoadingNearbyAirports(true));
    const place = await findPosition();
    if (place && !signal.aborted) await dispatch(getNearbyAirports({ ...place, radius: RADIUS }));
    else dispatch(setLoadingNearbyAirports(false));
  };
