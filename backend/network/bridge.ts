import { airportOf, BORDER_TERMINAL, BRIDGE_AIRPORT } from './airports';
import { dateOf, HOUR, MINUTE, minuteOf, toLocal } from './clock';
import { type Flight, flightOf } from './flight';

const MINUTES_TO_CROSS = 30;
const AFTER_LANDING = 40 * MINUTE;
const BEFORE_DEPARTURE = 2 * HOUR;

/** Travellers walk across: the way over the bridge is a part of the trip, and no flight. */
export const BRIDGE_AIRCRAFT = 'BRIDGE';

export const isCrossing = ({ aircraft }: Pick<Flight, 'aircraft'>): boolean =>
  aircraft === BRIDGE_AIRCRAFT;

/** What is sold for a flight is not sold for the way over the bridge. */
export const codesOfFlights = (journey: Flight[]): string[] =>
  journey.filter((flight) => !isCrossing(flight)).map(({ code }) => code);

/** So long after a landing people walk over the bridge, and show their boarding pass there. */
const TIME_TO_CROSS = 2 * HOUR;

/** Until when the passes of a journey that lands at that moment are asked for. */
export const endOfPasses = (journey: Flight[], landsAt: number): number =>
  [BRIDGE_AIRPORT, BORDER_TERMINAL].includes(journey.at(-1)!.destination)
    ? landsAt + TIME_TO_CROSS
    : landsAt;

/** Flights to or from Tijuana that do not take in the way over the bridge. */
export const canAddBridgePass = (journey: Flight[]): boolean =>
  !journey.some(isCrossing) &&
  [journey[0]!.origin, journey.at(-1)!.destination].includes(BRIDGE_AIRPORT);

const crossingOn = (origin: string, date: string, departsAtMinute: number): Flight => ({
  ...flightOf(
    {
      number: 9000,
      origin,
      destination: origin === BORDER_TERMINAL ? BRIDGE_AIRPORT : BORDER_TERMINAL,
      departsAtMinute,
      minutes: MINUTES_TO_CROSS,
      aircraft: BRIDGE_AIRCRAFT,
      operator: 'QV',
      plan: 'as-planned',
    },
    date,
  ),
  gate: '',
  arrivalGate: '',
});

function crossingAt(origin: string, moment: number): Flight {
  const rounded = Math.ceil(moment / (5 * MINUTE)) * 5 * MINUTE;
  const local = toLocal(rounded, airportOf(origin).zone);
  return crossingOn(origin, dateOf(local), minuteOf(local));
}

export const crossingByCode = (code: string): Flight => {
  const [origin = '', , , date = '', clock = ''] = code.split('_');
  return crossingOn(origin, date, Number(clock.slice(0, 2)) * 60 + Number(clock.slice(2)));
};

/** The flights to Tijuana with the way over the bridge behind them. */
export const crossAfter = (journey: Flight[]): Flight[] => [
  ...journey,
  crossingAt(BRIDGE_AIRPORT, journey.at(-1)!.arrivesAt + AFTER_LANDING),
];

export const crossBefore = (journey: Flight[]): Flight[] => [
  crossingAt(BORDER_TERMINAL, journey[0]!.departsAt - BEFORE_DEPARTURE - MINUTES_TO_CROSS * MINUTE),
  ...journey,
];
