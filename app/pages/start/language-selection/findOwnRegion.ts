import { position } from '#/platform/position';
import { withTimeLimit } from '#/platform/time-limit';
import { Geocoding } from '#/services/Geocoding';

import { findRegion, type RegionChoice } from './regions';

/** A question that nobody answers must not hold the app up. */
const TIME_LIMIT = 10_000;

const locate = async (): Promise<string | undefined> => {
  if (await position.checkPermission()) return undefined;
  if ((await position.requestPermission()) !== 'granted') return undefined;
  const geocoding = new Geocoding();
  if (!(await geocoding.checkLocationPermissions())) return undefined;
  return (await geocoding.requestUserLocality()).countryCode;
};

/** Asks once for the position, and answers the market of its country; nothing when it cannot be told. */
export const findOwnRegion = async (): Promise<RegionChoice | undefined> => {
  const country = await withTimeLimit(locate(), TIME_LIMIT).catch(() => undefined);
  return country ? findRegion(country) : undefined;
};
