import { DeviceUtils } from '#/config/DeviceUtils';
import { getDeviceTime } from '#/platform/clock';
import { device } from '#/platform/device';
import { waitForPaint } from '#/platform/idle';
import { type Position, position } from '#/platform/position';
import { getNearbyAirports, setLoadingNearbyAirports } from '#/store/api/airportActions';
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

/** Calls `onLocated` when the position is known, and the airports near it are requested. */
export const loadNearbyAirports =
  (signal: AbortSignal, onLocated: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (device.isEmulator && DeviceUtils.isIOS) return;
    const lastTime = getState().airport.lastSuccessfulNearbyAirportsCall;
    if (lastTime && getDeviceTime() - lastTime < MAX_AGE_MS) return;

    // Shows the list before the browser or phone asks for the permission.
    await waitForPaint();
    if (signal.aborted) return;
    dispatch(setLoadingNearbyAirports(true));
    const devicePosition = await findPosition();
    if (devicePosition && !signal.aborted) {
      onLocated();
      await dispatch(getNearbyAirports({ ...devicePosition, radius: RADIUS_KM }));
    } else dispatch(setLoadingNearbyAirports(false));
  };
