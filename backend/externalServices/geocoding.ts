/*
 * Turns coordinates into an address without a map service: it sorts the airports by distance and
 * describes the first with its country, Spanish city name and state.
 */
import { getStateName } from '../content/airportLocations';
import { airports, getCityName, distanceInKm } from '../network/airports';
import { json } from '../server/responses';
import type { Endpoint } from '../server/endpoints';

/**
 * Returns the address of the nearest airport, because the local airline knows no other addresses.
 */
export const geocodingEndpoints: Endpoint[] = [
  {
    method: 'GET',
    path: '/geocoding/api/v1/addresses',
    access: 'open',
    handler: ({ query }) => {
      const position = { latitude: Number(query.get('lat')), longitude: Number(query.get('lng')) };
      const [nearest] = [...airports.values()].toSorted(
        (a, b) => distanceInKm(a, position) - distanceInKm(b, position),
      );
      // There is no distance limit, so even a remote position gets an address. The airport table
      // must not be empty.
      const { code, country } = nearest!;
      return json([
        { countryCode: country, locality: getCityName(code, 'es'), adminArea: getStateName(code) },
      ]);
    },
  },
];
