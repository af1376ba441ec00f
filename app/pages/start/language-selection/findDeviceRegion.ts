import { position } from '#/platform/position';
import { withTimeout } from '#/platform/withTimeout';
import { Geocoding } from '#/services/Geocoding';

import { findRegion, type RegionMatch } from './regions';

/** A question that nobody answers must not hold the app up. */
const TIMEOUT_MS = 10_000;

const getDeviceCountryCode = async (): Promise<string | undefined> => {
  if (await position.checkPermission()) return undefined;
  if ((await position.requestPermission()) !== 'granted') return undefined;
  const geocoding = new Geocoding();
  if (!(await geocoding.checkLocationPermissions())) return undefined;
  return (await geocoding.requestUserLocality()).countryCode;
};

/** Asks once for the position, and answers the market of its country; nothing when it cannot be told. */
export const findDeviceRegion = async (): Promise<RegionMatch | undefined> => {
  const country = await withTimeout(getDeviceCountryCode(), TIMEOUT_MS).catch(() => undefined);
  return country ? findRegion(country) : undefined;
};
