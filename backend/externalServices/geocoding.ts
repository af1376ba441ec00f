import { getStateName } from '../content/airportLocations';
import { airports, getCityName, distanceInKm } from '../network/airports';
import { json } from '../server/responses';
import type { Endpoint } from '../server/endpoints';

/** Tells the address of a position: that of the nearest airport, as this world knows no other places. */
export const geocodingEndpoints: Endpoint[] = [
  {
    method: 'GET',
    path: '/geocoding/api/v1/addresses',
    access: 'open',
    answer: ({ query }) => {
      const place = { latitude: Number(query.get('lat')), longitude: Number(query.get('lng')) };
      const [nearest] = [...airports.values()].toSorted(
        (one, other) => distanceInKm(one, place) - distanceInKm(other, place),
      );
      const { code, country } = nearest!;
      return json([
        { countryCode: country, locality: getCityName(code, 'es'), adminArea: getStateName(code) },
      ]);
    },
  },
];
