import type { BaseModel } from '#/models/base/BaseModel';

import type { AirportRecord } from '../AirportsMapUIModel';
import { readKeyedCollection } from './readKeyedCollection';

export const AirportTransformer = {
  fromAPIModel: (record: BaseModel): AirportRecord => ({
    airportCode: record.get<string>('airportCode') ?? '',
    fliesToAirportCode: record.get<string[]>('fliesToAirportCode'),
  }),
};

export const AirportsMapTransformer = {
  fromAPIModel: (response: BaseModel): Record<string, AirportRecord> => {
    const airports = Object.values(readKeyedCollection(response, AirportTransformer.fromAPIModel));
    return Object.fromEntries(airports.map((airport) => [airport.airportCode, airport]));
  },
};
