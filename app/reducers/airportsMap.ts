import { AirportsMapUIModel, type AirportUIModel } from '#/models/trips/AirportsMapUIModel';

const FIELDS = [
  'code',
  'fliesTo',
  'country',
  'city',
  'region',
  'title',
  'alias',
  'cityCode',
  'airportName',
  'label',
  'skyteam',
  'mobileCheckin',
  'nearbyAirports',
] as const;

export type PlainAirport = Pick<AirportUIModel, 'code'> &
  Partial<Pick<AirportUIModel, (typeof FIELDS)[number]>>;

/** Omits empty fields: a missing field reads as empty or false. */
export const toPlainAirport = (airport: PlainAirport): PlainAirport =>
  Object.fromEntries(
    FIELDS.filter((name) => airport[name]).map((name) => [name, airport[name]]),
  ) as unknown as PlainAirport;

export function createAirportsMap(airports: readonly PlainAirport[]): AirportsMapUIModel {
  const map = new AirportsMapUIModel(
    Object.fromEntries(
      airports.map(({ code, fliesTo = [] }) => [
        code,
        { airportCode: code, fliesToAirportCode: [...fliesTo] },
      ]),
    ),
  );
  for (const { code, fliesTo: _known, ...texts } of airports) {
    Object.assign(map.getAirportByCode(code)!, texts);
  }
  map.sortAirportsByCity();
  return map;
}
