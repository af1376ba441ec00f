import { seededRandom, pickSeeded } from '../seededRandom';
import { getAirport, distanceInKm } from './airports';

/**
 * QV is the airline itself, Q7 its regional airline, and the others are partners. All flights are
 * sold as QV.
 */
export type Operator = 'QV' | 'Q7' | 'DL' | 'AF';

export const isPartner = ({ operator }: { operator: Operator }): boolean =>
  operator !== 'QV' && operator !== 'Q7';

export type SimulatedStatus = 'as-planned' | 'delayed' | 'cancelled';

/** One flight number. It flies every day unless `date` is set. */
export interface ScheduledFlight {
  number: number;
  origin: string;
  destination: string;
  departsAtMinute: number;
  minutes: number;
  aircraft: string;
  operator: Operator;
  /** Airport of a stop on the way, without a change of flight. */
  stop?: string;
  /** True for the last flight of the day on a busy route, which has few seats left. */
  isNearlyFull?: boolean;
  /**
   * Other flights of the route could take its passengers. Only such flights are canceled at random.
   */
  isReplaceable?: boolean;
  date?: string;
  plan?: SimulatedStatus;
}

/** Destinations of each airport, with the number of daily flights in each direction. */
const ROUTES: Record<string, string> = {
  MEX: `CUN8 GDL8 MTY8 TIJ5 MID4 PVR4 SJD3 BJX2 QRO2 VER2 OAX3 ZIH2 HUX2 VSA3 TAM2 CUU3 HMO3 CUL2
    MZT2 TRC2 ACA2 JFK3 LAX4 ORD3 MIA3 MCO2 DFW3 IAH3 SAT2 SFO2 SEA1 LAS2 DEN2 ATL3 YYZ2 YVR1 YUL1
    GUA2 SAL2 SJO2 PTY1 HAV2 SDQ1 BOG2 MDE1 UIO1 LIM2 SCL1 EZE1 GRU1 MAD2 BCN1 CDG1 AMS1 LHR1 FCO1
    NRT1 ICN1`,
  NLU: 'CUN2 MTY1 GDL1 MID1',
  CUN: 'GDL2 MTY2 JFK1 MIA1 ATL1',
  GDL: 'TIJ3 MTY2 LAX2 SJD1 ORD1 DFW1',
  MTY: 'TIJ1 IAH1 LAX1 SJD1 DFW1',
};

const LONG_HAUL_IN_KM = 5000;
const SHORT_HOP_IN_KM = 320;
const MIN_FLIGHTS_ON_BUSY_ROUTE = 4;

function aircraftFor(key: string, km: number): string {
  if (km > LONG_HAUL_IN_KM) return pickSeeded(['788', '789'], key);
  if (km < SHORT_HOP_IN_KM) return 'AT7';
  return km < 1200
    ? pickSeeded(['E90', '738', 'JC2'], key)
    : pickSeeded(['738', 'JC2', '738'], key);
}

function operatorFor(key: string, aircraft: string): Operator {
  if (aircraft === 'E90' || aircraft === 'AT7') return 'Q7';
  return /ATL|DEN/.test(key) && seededRandom(`${key}operator`) < 0.5 ? 'DL' : 'QV';
}

export const flightMinutes = (km: number) => 5 * Math.round((32 + km / 13.2) / 5);

/** Spreads the flights of a route over the day. Long-haul flights leave in the evening. */
function departureMinute(index: number, daily: number, key: string, km: number): number {
  const [first, last] = km > LONG_HAUL_IN_KM ? [17 * 60, 23 * 60] : [6 * 60, 21 * 60 + 30];
  const step = (last - first) / daily;
  return 5 * Math.round((first + step * (index + seededRandom(key) * 0.8)) / 5);
}

function createSchedule(): ScheduledFlight[] {
  const flights: ScheduledFlight[] = [];
  let number = 100;
  const add = (origin: string, destination: string, index: number, daily: number) => {
    const km = distanceInKm(getAirport(origin), getAirport(destination));
    const key = `${origin}${destination}${index}`;
    const aircraft = aircraftFor([origin, destination].toSorted().join('') + index, km);
    flights.push({
      number,
      origin,
      destination,
      departsAtMinute: departureMinute(index, daily, key, km),
      minutes: flightMinutes(km),
      aircraft,
      operator: operatorFor(key, aircraft),
      ...(daily >= MIN_FLIGHTS_ON_BUSY_ROUTE &&
        (index === daily - 1 ? { isNearlyFull: true } : { isReplaceable: true })),
    });
    number += 1;
  };
  for (const [origin, destinations] of Object.entries(ROUTES)) {
    for (const entry of destinations.split(/\s+/)) {
      const daily = Number(entry.slice(3));
      for (let index = 0; index < daily; index += 1) {
        add(origin, entry.slice(0, 3), index, daily);
        add(entry.slice(0, 3), origin, index, daily);
      }
    }
  }
  flights.push(
    ...[
      { number: 990, origin: 'MEX', destination: 'TIJ', stop: 'GDL', departsAtMinute: 9 * 60 + 10 },
      {
        number: 991,
        origin: 'TIJ',
        destination: 'MEX',
        stop: 'GDL',
        departsAtMinute: 14 * 60 + 20,
      },
    ].map((flight) => ({ ...flight, minutes: 290, aircraft: '738', operator: 'QV' as const })),
  );
  return flights;
}

export const scheduledFlights = createSchedule();
