import type { BaseModel } from '#/models/base/BaseModel';

import type { AirportRecord } from '../AirportsMapUIModel';
import { readKeyedCollection } from './readKeyedCollection';

export const AirportTransformer = {
  fromAPIModel: (record: BaseModel): AirportRecord => ({
    airportCode: record.get<string>('airportCode') ?? '',
    fliesToAirportCode: record.get<string[]>('fliesToAirportCode'),
  }),
};

/** Reads the airports that the airline serves, by code. */
export const AirportsMapTransformer = {
  fromAPIModel: (answer: BaseModel): Record<string, AirportRecord> => {
    const airports = Object.values(readKeyedCollection(answer, AirportTransformer.fromAPIModel));
    return Object.fromEntries(airports.map((airport) => [airport.airportCode, airport]));
  },
};
