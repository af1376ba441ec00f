import { position } from '#/platform/position';
import { withTimeout } from '#/platform/withTimeout';
import { Geocoding } from '#/services/Geocoding';
import { findRegionalStorefront } from '#/store/content/storefronts';

/** The start must not wait for a user who ignores the permission dialog. */
const TIMEOUT_MS = 10_000;

const getDeviceCountryCode = async (): Promise<string | undefined> => {
  if (await position.checkPermission()) return undefined;
  if ((await position.requestPermission()) !== 'granted') return undefined;
  const geocoding = new Geocoding();
  if (!(await geocoding.checkLocationPermissions())) return undefined;
  return (await geocoding.requestUserLocality()).countryCode;
};

/**
 * Asks for the position if the app has never done so. Resolves with the market of the region, or
 * undefined if the country is unknown.
 */
export const findDeviceRegion = async (): Promise<string | undefined> => {
  const country = await withTimeout(getDeviceCountryCode(), TIMEOUT_MS).catch(() => undefined);
  return country ? findRegionalStorefront(country) : undefined;
};
