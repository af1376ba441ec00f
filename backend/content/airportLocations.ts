import { airports, getCityName } from '../network/airports';

const STATES: Record<string, string> = {
  MEX: 'CDMX',
  NLU: 'Estado de México',
  CUN: 'Quintana Roo',
  GDL: 'Jalisco',
  PVR: 'Jalisco',
  MTY: 'Nuevo León',
  TIJ: 'Baja California',
  MID: 'Yucatán',
  SJD: 'Baja California Sur',
  BJX: 'Guanajuato',
  HUX: 'Oaxaca',
  ZIH: 'Guerrero',
  ACA: 'Guerrero',
  VSA: 'Tabasco',
  TAM: 'Tamaulipas',
  HMO: 'Sonora',
  CUL: 'Sinaloa',
  MZT: 'Sinaloa',
  TRC: 'Coahuila',
  JFK: 'New York',
  LAX: 'California',
  SFO: 'California',
  ORD: 'Illinois',
  MIA: 'Florida',
  MCO: 'Florida',
  DFW: 'Texas',
  IAH: 'Texas',
  SAT: 'Texas',
  SEA: 'Washington',
  LAS: 'Nevada',
  DEN: 'Colorado',
  ATL: 'Georgia',
  YYZ: 'Ontario',
  YVR: 'British Columbia',
  YUL: 'Quebec',
};

export const getStateName = (code: string): string => STATES[code] ?? getCityName(code, 'es');

export const getAirportLocations = (country: string) =>
  [...airports.values()]
    .filter((airport) => airport.country === country.toUpperCase())
    .map(({ code, country: store }) => ({
      airportCode: code,
      city: getCityName(code, 'es').toUpperCase(),
      state: getStateName(code),
      store,
    }));
