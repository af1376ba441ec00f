import { AppConfig, URLNames } from '#/config/appConfig';
import { REGEX_PATTERNS } from '#/models/trips/regexPatterns';

import { Geocoding } from '../Geocoding';
import { promiseCallDebounce } from '../promiseCallDebounce';
import { requestContent } from './cmsRequest';
import { type StorefrontMap, normalizeStorefronts } from './storefrontData';

interface GeoInfo {
  country: string;
  city?: string;
  state?: string;
}

interface StorefrontsResponse {
  geoInfo: GeoInfo;
  storefronts: StorefrontMap;
  /** The list as the service sent it. */
  storeFrontsAPIResponse: { storefronts?: unknown[] };
}

/** Where the device is, when its owner lets the app know. */
async function getDeviceLocation(): Promise<GeoInfo | undefined> {
  try {
    const geocoding = new Geocoding();
    if (!(await geocoding.checkLocationPermissions())) return undefined;
    const { countryCode, locality, adminArea } = await geocoding.requestUserLocality();
    return {
      country: countryCode.toUpperCase(),
      city: locality.toUpperCase(),
      state: adminArea,
    };
  } catch {
    return undefined;
  }
}

/** The service tells by header where it saw the request come from. */
function parseGeoHeader(header: string | null): GeoInfo {
  const [, country, city, state] = header?.match(REGEX_PATTERNS.GEOLOCATION_HEADER) ?? [];
  return country ? { country, city, state } : { country: 'MX' };
}

/**
 * The storefronts with their settings; without a country, also where the device is. A change of market
 * asks for both at once: the list is then fetched one time.
 */
export async function fetchStorefronts(country?: string): Promise<StorefrontsResponse> {
  const geoInfo = country ? { country } : await getDeviceLocation();
  const address = `${AppConfig.getURL(URLNames.STOREFRONT_CMS_URL)}/storefront/`;
  const answer = await promiseCallDebounce({ address }, () => requestContent(address));
  const list = JSON.parse(answer.text) as { storefronts?: unknown[] };
  const storefronts = normalizeStorefronts(list.storefronts);
  // Without any the app could show nothing: what it has is better.
  if (Object.keys(storefronts).length === 0) throw new Error('The answer has no storefronts');
  return {
    geoInfo: geoInfo ?? parseGeoHeader(answer.getHeader('geo_info')),
    storefronts,
    storeFrontsAPIResponse: list,
  };
}
