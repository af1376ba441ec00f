import seeds from '../../app/static/seeds/airports.json';

import { getDatePart, toLocal } from './clock';

interface Airport {
  code: string;
  country: string;
  region: string;
  zone: string;
  latitude: number;
  longitude: number;
  terminals: Terminal[];
}

export interface Terminal {
  name: string;
  gates: [first: number, last: number];
}

/** The border terminal is in San Diego. A bridge connects it to the airport of Tijuana. */
export const BORDER_TERMINAL = 'TJX';
export const BRIDGE_AIRPORT = 'TIJ';

const MEXICO = 'America/Mexico_City';
const CANCUN = 'America/Cancun';

const AIRPORT_DATA: Record<
  string,
  [country: string, zone: string, latitude: number, longitude: number, terminals?: string]
> = {
  MEX: ['MX', MEXICO, 19.436, -99.072, '1:1-36 2:52-79'],
  NLU: ['MX', MEXICO, 19.746, -99.015],
  CUN: ['MX', CANCUN, 21.037, -86.877, '2:1-16 4:40-65'],
  GDL: ['MX', MEXICO, 20.522, -103.311],
  MTY: ['MX', 'America/Monterrey', 25.778, -100.107, 'B:1-12'],
  TIJ: ['MX', 'America/Tijuana', 32.541, -116.97],
  TJX: ['MX', 'America/Tijuana', 32.549, -116.975],
  MID: ['MX', 'America/Merida', 20.937, -89.658],
  PVR: ['MX', MEXICO, 20.68, -105.254],
  SJD: ['MX', 'America/Mazatlan', 23.152, -109.721, '1:1-6 2:7-22'],
  BJX: ['MX', MEXICO, 20.993, -101.481],
  QRO: ['MX', MEXICO, 20.617, -100.186],
  VER: ['MX', MEXICO, 19.146, -96.187],
  OAX: ['MX', MEXICO, 17.0, -96.727],
  ZIH: ['MX', MEXICO, 17.602, -101.461],
  HUX: ['MX', MEXICO, 15.775, -96.263],
  VSA: ['MX', MEXICO, 17.997, -92.817],
  TAM: ['MX', MEXICO, 22.296, -97.866],
  CUU: ['MX', 'America/Chihuahua', 28.703, -105.965],
  HMO: ['MX', 'America/Hermosillo', 29.096, -111.048],
  CUL: ['MX', 'America/Mazatlan', 24.765, -107.475],
  MZT: ['MX', 'America/Mazatlan', 23.161, -106.266],
  TRC: ['MX', 'America/Monterrey', 25.568, -103.411],
  ACA: ['MX', MEXICO, 16.757, -99.754],
  JFK: ['US', 'America/New_York', 40.64, -73.779, '1:1-11 4:20-47'],
  LAX: ['US', 'America/Los_Angeles', 33.942, -118.408, '2:20-28 3:30-39'],
  ORD: ['US', 'America/Chicago', 41.979, -87.905, '5:1-21'],
  MIA: ['US', 'America/New_York', 25.793, -80.291, 'J:2-18'],
  MCO: ['US', 'America/New_York', 28.429, -81.309, 'A:1-29'],
  DFW: ['US', 'America/Chicago', 32.897, -97.038, 'E:4-38'],
  IAH: ['US', 'America/Chicago', 29.98, -95.34, 'D:1-12'],
  SAT: ['US', 'America/Chicago', 29.534, -98.47, 'A:1-17'],
  SFO: ['US', 'America/Los_Angeles', 37.619, -122.375, 'A:1-15'],
  SEA: ['US', 'America/Los_Angeles', 47.449, -122.309],
  LAS: ['US', 'America/Los_Angeles', 36.08, -115.152, '3:1-14'],
  DEN: ['US', 'America/Denver', 39.858, -104.667],
  ATL: ['US', 'America/New_York', 33.637, -84.428, 'F:1-14'],
  YYZ: ['CA', 'America/Toronto', 43.677, -79.631, '3:20-41'],
  YVR: ['CA', 'America/Vancouver', 49.194, -123.184],
  YUL: ['CA', 'America/Toronto', 45.468, -73.741],
  GUA: ['GT', 'America/Guatemala', 14.583, -90.527],
  SAL: ['SV', 'America/El_Salvador', 13.441, -89.056],
  SJO: ['CR', 'America/Costa_Rica', 9.994, -84.209],
  PTY: ['PA', 'America/Panama', 9.071, -79.383, '2'],
  HAV: ['CU', 'America/Havana', 22.989, -82.409, '3'],
  SDQ: ['DO', 'America/Santo_Domingo', 18.43, -69.669],
  BOG: ['CO', 'America/Bogota', 4.702, -74.147, '1'],
  MDE: ['CO', 'America/Bogota', 6.165, -75.423],
  UIO: ['EC', 'America/Guayaquil', -0.129, -78.358],
  LIM: ['PE', 'America/Lima', -12.022, -77.114],
  SCL: ['CL', 'America/Santiago', -33.393, -70.786, '2'],
  EZE: ['AR', 'America/Argentina/Buenos_Aires', -34.822, -58.536, 'A:1-18'],
  GRU: ['BR', 'America/Sao_Paulo', -23.432, -46.47, '3'],
  MAD: ['ES', 'Europe/Madrid', 40.472, -3.561, '4:30-59'],
  BCN: ['ES', 'Europe/Madrid', 41.297, 2.083, '1:30-68'],
  CDG: ['FR', 'Europe/Paris', 49.013, 2.55, 'E:21-57'],
  AMS: ['NL', 'Europe/Amsterdam', 52.309, 4.764, 'E:2-24'],
  LHR: ['GB', 'Europe/London', 51.471, -0.462, '4:1-25'],
  FCO: ['IT', 'Europe/Rome', 41.8, 12.239, 'E:11-44'],
  NRT: ['JP', 'Asia/Tokyo', 35.772, 140.393, '1:11-58'],
  ICN: ['KR', 'Asia/Seoul', 37.469, 126.451, '2:230-268'],
};

const regions = new Map(seeds.en.airports.map(({ airport }) => [airport.code, airport.region]));
const cities = {
  es: new Map(seeds.es.airports.map(({ airport }) => [airport.code, airport.city])),
  en: new Map(seeds.en.airports.map(({ airport }) => [airport.code, airport.city])),
};

/** Parses a text such as "2:52-79": terminal 2 with gates 52 to 79. */
function parseTerminal(text: string): Terminal {
  const [name = '', gates = '1-12'] = text.split(':');
  const [first, last] = gates.split('-').map(Number) as [number, number];
  return { name, gates: [first, last] };
}

export const airports = new Map<string, Airport>(
  Object.entries(AIRPORT_DATA).map(([code, [country, zone, latitude, longitude, terminals]]) => [
    code,
    {
      code,
      country,
      region: regions.get(code) ?? '',
      zone,
      latitude,
      longitude,
      terminals: (terminals ?? '1').split(' ').map(parseTerminal),
    },
  ]),
);

export function getAirport(code: string): Airport {
  const airport = airports.get(code);
  if (!airport) throw new Error(`The network has no airport ${code}`);
  return airport;
}

export const getLocalDate = (code: string, now: number): string =>
  getDatePart(toLocal(now, getAirport(code).zone));

export const getCityName = (code: string, language: 'es' | 'en') =>
  cities[language].get(code) ?? code;

const RADIUS_OF_EARTH_IN_KM = 6371;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

type Position = Pick<Airport, 'latitude' | 'longitude'>;

export function distanceInKm(from: Position, to: Position): number {
  const haversine = (a: number, b: number) => Math.sin(radians(b - a) / 2) ** 2;
  const chord =
    haversine(from.latitude, to.latitude) +
    Math.cos(radians(from.latitude)) *
      Math.cos(radians(to.latitude)) *
      haversine(from.longitude, to.longitude);
  return 2 * RADIUS_OF_EARTH_IN_KM * Math.asin(Math.sqrt(chord));
}
