import { AppConfig, URLNames } from '#/config/appConfig';
import { REGEX_PATTERNS } from '#/models/trips/regexPatterns';

import { Geocoding } from '../Geocoding';
import { promiseCallDebounce } from '../promiseCallDebounce';
import { requestContent } from './cmsRequest';
import { type StorefrontMap, normalizeStorefronts } from './storefrontData';

export interface GeoInfo {
  country: string;
  city?: string;
  state?: string;
}

interface StorefrontsResponse {
  geoInfo: GeoInfo;
  storefronts: StorefrontMap;
  storeFrontsAPIResponse: { storefronts?: unknown[] };
}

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

/** The response's header `geo_info` contains the location from which the request came. */
function parseGeoHeader(header: string | null): GeoInfo {
  const [, country, city, state] = header?.match(REGEX_PATTERNS.GEOLOCATION_HEADER) ?? [];
  return country ? { country, city, state } : { country: 'MX' };
}

export async function fetchStorefronts(country?: string): Promise<StorefrontsResponse> {
  const geoInfo = country ? { country } : await getDeviceLocation();
  const url = `${AppConfig.getURL(URLNames.STOREFRONT_CMS_URL)}/storefront/`;
  const response = await promiseCallDebounce({ address: url }, () => requestContent(url));
  const list = JSON.parse(response.text) as { storefronts?: unknown[] };
  const storefronts = normalizeStorefronts(list.storefronts);
  // An empty list must not replace the stored one, because the app could not show anything then.
  if (Object.keys(storefronts).length === 0) throw new Error('The answer has no storefronts');
  return {
    geoInfo: geoInfo ?? parseGeoHeader(response.getHeader('geo_info')),
    storefronts,
    storeFrontsAPIResponse: list,
  };
}
