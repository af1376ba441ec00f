import { position } from '#/platform/position';
import { withTimeLimit } from '#/platform/time-limit';
import { Geocoding } from '#/services/Geocoding';

/** A question that nobody answers must not hold the app up. */
const TIME_LIMIT = 10_000;

const locate = async (): Promise<string | undefined> => {
  if (!position.knowsAddresses) return undefined;
  if (await position.checkPermission()) return undefined;
  if ((await position.requestPermission()) !== 'granted') return undefined;
  const geocoding = new Geocoding();
  if (!(await geocoding.checkLocationPermissions())) return undefined;
  return (await geocoding.requestUserLocality()).countryCode;
};

/** Asks once for the position, and answers the country; nothing when it cannot be told. */
export const findOwnCountry = (): Promise<string | undefined> =>
  withTimeLimit(locate(), TIME_LIMIT).catch(() => undefined);
