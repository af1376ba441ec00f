import { getAirport, BORDER_TERMINAL, BRIDGE_AIRPORT } from './airports';
import { getDatePart, HOUR, MINUTE, getMinuteOfDay, toLocal } from './clock';
import { type Flight, createFlight } from './flight';

const MINUTES_TO_CROSS = 30;
const LANDING_TO_BRIDGE_MS = 40 * MINUTE;
const BRIDGE_TO_DEPARTURE_MS = 2 * HOUR;

/** Marks the walk across the bridge, which is a segment of the trip but not a flight. */
export const BRIDGE_AIRCRAFT = 'BRIDGE';

export const isBridgeCrossing = ({ aircraft }: Pick<Flight, 'aircraft'>): boolean =>
  aircraft === BRIDGE_AIRCRAFT;

/** Excludes the bridge crossing, because ancillaries for flights are not sold for it. */
export const getFlownSegmentCodes = (journey: Flight[]): string[] =>
  journey.filter((flight) => !isBridgeCrossing(flight)).map(({ code }) => code);

/**
 * Travelers walk across the bridge within this time after landing, and show their boarding pass
 * there.
 */
const PASS_LIFETIME_AFTER_LANDING_MS = 2 * HOUR;

export const getBoardingPassExpiry = (journey: Flight[], landsAt: number): number =>
  [BRIDGE_AIRPORT, BORDER_TERMINAL].includes(journey.at(-1)!.destination)
    ? landsAt + PASS_LIFETIME_AFTER_LANDING_MS
    : landsAt;

/** True for flights to or from Tijuana that do not include the bridge crossing. */
export const canAddBridgePass = (journey: Flight[]): boolean =>
  !journey.some(isBridgeCrossing) &&
  [journey[0]!.origin, journey.at(-1)!.destination].includes(BRIDGE_AIRPORT);

const crossingOn = (origin: string, date: string, departsAtMinute: number): Flight => ({
  ...createFlight(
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
  const local = toLocal(rounded, getAirport(origin).zone);
  return crossingOn(origin, getDatePart(local), getMinuteOfDay(local));
}

export const crossingByCode = (code: string): Flight => {
  const [origin = '', , , date = '', clock = ''] = code.split('_');
  return crossingOn(origin, date, Number(clock.slice(0, 2)) * 60 + Number(clock.slice(2)));
};

export const appendBridgeCrossing = (journey: Flight[]): Flight[] => [
  ...journey,
  crossingAt(BRIDGE_AIRPORT, journey.at(-1)!.arrivesAt + LANDING_TO_BRIDGE_MS),
];

export const prependBridgeCrossing = (journey: Flight[]): Flight[] => [
  crossingAt(
    BORDER_TERMINAL,
    journey[0]!.departsAt - BRIDGE_TO_DEPARTURE_MS - MINUTES_TO_CROSS * MINUTE,
  ),
  ...journey,
];
