/*
 * Answers the app's requests about flights, airports, amenities and route regions. Handlers read
 * the query or path, check it against the known airports or the timetable, and shape the result as
 * JSON or throw an `ApiError`. Flight searches use the timetable of the airline's state, while the
 * airport map is built from the fixed schedule. The exported table at the end ties each handler to
 * its path.
 */
import { json, ApiError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import { getAmenities, collection, flightStatusRecord } from '../trips/records';
import type { AirlineState } from '../airlineState';
import { isDate } from './clock';
import { airports, BORDER_TERMINAL, BRIDGE_AIRPORT, distanceInKm } from './airports';
import { getRegionCode } from './market';
import { scheduledFlights } from './routes';
import type { Flight } from './flight';

const MAX_RESULTS = 30;

/** Searches by flight number, or by origin and destination. Only the latter finds connections. */
function flightStatus({ query }: ApiRequest, { timetable, now }: AirlineState) {
  // Accepts either parameter name, and `departureDate` wins if both are given. Impossible dates
  // such as 2027-02-29 fail with the same error as a missing one.
  const date = query.get('departureDate') ?? query.get('date') ?? '';
  if (!isDate(date)) {
    throw new ApiError(400, '12330101', 'The departure date is missing.', 'FIX');
  }
  // Keeps the digits only, so "QV 0100" becomes 100. Without digits the result is 0, which is
  // falsy and leads to the search by route.
  const number = Number((query.get('flightNumber') ?? '').replace(/\D/g, ''));
  const [origin, destination] = [query.get('origin'), query.get('destination')];
  // A flight number takes precedence over the route. Unknown airports give an empty list, and so
  // the 404 below, instead of reaching the timetable.
  const journeys: Flight[][] = number
    ? timetable.byFlightNumber(number, date).map((flight) => [flight])
    : airports.has(origin ?? '') && airports.has(destination ?? '')
      ? timetable.journeys(origin!, destination!, date)
      : [];
  if (journeys.length === 0) {
    throw new ApiError(404, '12330102', 'No flight was found for this search.', 'FIX');
  }
  const groups = journeys.slice(0, MAX_RESULTS);
  return json(
    collection(
      'FlightStatus',
      groups.map((flights) => flightStatusRecord(flights, now().getTime())),
    ),
  );
}

function nearbyAirports({ query }: ApiRequest) {
  const position = {
    latitude: Number(query.get('latitude')),
    longitude: Number(query.get('longitude')),
  };
  // In kilometers. A radius that is missing, zero or not a number becomes 300.
  const radius = Number(query.get('radius')) || 300;
  return json(
    [...airports.values()]
      .map((airport) => ({ code: airport.code, km: distanceInKm(position, airport) }))
      .filter(({ km }) => km <= radius)
      .toSorted((a, b) => a.km - b.km)
      .map(({ code }) => code),
  );
}

/**
 * Filled once when the module loads, so flights added to a `Timetable` later do not appear here.
 * The sets merge the several daily flights of a route into one destination.
 */
const destinations = new Map<string, Set<string>>();
for (const { origin, destination } of scheduledFlights) {
  destinations.set(origin, (destinations.get(origin) ?? new Set()).add(destination));
}

/** Returns the destinations of nonstop flights. The border terminal has those of Tijuana. */
const getDestinations = (airport: string): string[] => {
  const codes = [
    ...(destinations.get(airport === BORDER_TERMINAL ? BRIDGE_AIRPORT : airport) ?? []),
  ];
  // Whoever can fly to Tijuana can also walk on to the border terminal, so it is listed as a
  // destination too.
  return codes.includes(BRIDGE_AIRPORT) ? [...codes, BORDER_TERMINAL] : codes;
};

const airportList = () =>
  json({
    _meta: { class: 'AirportMap' },
    _collection: Object.fromEntries(
      [...airports.keys()].map((airportCode) => [
        airportCode,
        { airportCode, fliesToAirportCode: getDestinations(airportCode) },
      ]),
    ),
  });

/**
 * `flightCode` has codes such as MEX_CUN_500_738, separated by dots. Unknown airports are skipped.
 */
function amenities({ query }: ApiRequest) {
  // Only the first two parts are airports; the limit of 2 keeps the number and the aircraft out of
  // the check.
  const isKnown = (segment: string) =>
    segment.split('_', 2).every((airport) => airports.has(airport));
  const segments = (query.get('flightCode') ?? '').split('.').filter(isKnown);
  return json(
    collection(
      'AmenitiesFlight',
      segments.map((segment) => {
        // The third part, the flight number, is skipped. For MEX_CUN_500_738 the aircraft is
        // "738", which is also the default if the code ends earlier.
        const [origin = '', destination = '', , aircraft = '738'] = segment.split('_');
        return {
          _meta: { class: 'AmenitiesFlight' },
          segmentCode: `${origin}_${destination}`,
          ...getAmenities({ aircraft, origin, destination }),
        };
      }),
    ),
  );
}

/** `routes` has routes such as MEXCUN, separated by commas. */
function getRouteRegions({ params }: ApiRequest) {
  const routes = (params.routes ?? '').split(',');
  // MEXCUN is cut into MEX and CUN. One unknown airport rejects the whole request, unlike in
  // `amenities`, which skips such segments.
  if (routes.some((route) => !airports.has(route.slice(0, 3)) || !airports.has(route.slice(3)))) {
    throw new ApiError(404, 'ROUTE_UNKNOWN', 'This route is not flown.', 'CONTINUE');
  }
  return json({
    httpStatus: 'OK',
    data: routes.map((route) => ({
      route,
      subRegionFinal: getRegionCode(route.slice(0, 3), route.slice(3)),
    })),
  });
}

export const networkEndpoints: Endpoint[] = [
  ['flightStatus', 'flight-status', flightStatus] as const,
  ['airports', 'airports', airportList] as const,
  ['nearbyAirports', 'airports/nearby', nearbyAirports] as const,
  ['amenities', 'amenities', amenities] as const,
].map(([name, path, handler]) => ({
  method: 'GET',
  name,
  path: `/api/v2/app/${path}`,
  access: 'token',
  handler,
}));

// Added separately because its path is under `/api/v1` and it has no `name`.
networkEndpoints.push({
  method: 'GET',
  path: '/api/v1/airportsregion/byIata/:routes',
  access: 'token',
  handler: getRouteRegions,
});
