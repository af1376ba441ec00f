import { type DateInput, toDate } from '#/config/dates';

import {
  PASSENGER_TYPE_CODES,
  PASSENGER_TYPES,
  type PassengerCounts,
  type PassengerType,
  parseTravelersCode,
} from './passengerTypes';

/**
 * Returns a code such as A2_C1_I0_PH0_PC0 for two adults and a child. A search never includes pets.
 */
export const getTravelersCode = (passengers?: PassengerCounts | null): string => {
  if (!passengers) return '';
  const { ADULT, CHILD, INFANT } = passengers;
  const counts = { ADULT, CHILD, INFANT, PETS_IN_HOLD: 0, PETS_IN_CABIN: 0 };
  return Object.entries(PASSENGER_TYPE_CODES)
    .map(([kind, letters]) => letters + counts[kind as keyof typeof counts])
    .join('_');
};

export const parsePassengerCounts = (travelersCode?: string | null): PassengerCounts => {
  const counts = parseTravelersCode(travelersCode);
  const { ADULT, CHILD, INFANT } = PASSENGER_TYPE_CODES;
  return { ADULT: counts[ADULT] ?? 0, CHILD: counts[CHILD] ?? 0, INFANT: counts[INFANT] ?? 0 };
};

export const countSeats = (travelersCode?: string | null): number => {
  const { ADULT, CHILD } = parsePassengerCounts(travelersCode);
  return ADULT + CHILD;
};

export const listPassengerTypes = (counts: PassengerCounts): PassengerType[] =>
  PASSENGER_TYPES.flatMap((type) => Array.from({ length: counts[type] }, () => type));

interface ItineraryLeg {
  departure: string;
  arrival: string;
  date?: DateInput;
}

const NO_DATE = '0000-00-00';

export const parseItinerary = (legs: readonly ItineraryLeg[], withoutDates = false): string =>
  legs
    .map(({ departure, arrival, date }) => {
      const day = date ? toDate(date).format('YYYY-MM-DD') : NO_DATE;
      return [departure, arrival, ...(withoutDates ? [] : [day])].join('_');
    })
    .join('.');

const DAY = String.raw`\d{4}-\d{2}-\d{2}`;
const FLIGHT = String.raw`[A-Z]{3}_[A-Z]{3}_[A-Z\d]{2}_\d{3,4}_${DAY}_\d{4}`;
const FLIGHT_FIELD_COUNT = 6;

const createItineraryPattern = (leg: string) => new RegExp(String.raw`^${leg}(\.${leg})?$`);

const ITINERARY_OF_FLIGHTS = createItineraryPattern(`${FLIGHT}(_${FLIGHT})*`);
const DATED_ITINERARY = createItineraryPattern(`[A-Z]{3}_[A-Z]{3}_${DAY}`);
const UNDATED_ITINERARY = createItineraryPattern('[A-Z]{3}_[A-Z]{3}');

/**
 * Converts a code that names every flight into an itinerary code with the first day of each leg.
 */
export const parseItineraryCode = (code?: string | null): string | null => {
  if (!code || !ITINERARY_OF_FLIGHTS.test(code)) return null;
  return code
    .split('.')
    .map((leg) => {
      const fields = leg.split('_');
      return [fields[0], fields.at(1 - FLIGHT_FIELD_COUNT), fields[4]].join('_');
    })
    .join('.');
};

/** Dates are midnight in the time zone of the device, or null if the code has none. */
export const parseCityPairDateCode = (
  code?: string | null,
): { departure: string; arrival: string; date: Date | null }[] | null => {
  if (!code || !(DATED_ITINERARY.test(code) || UNDATED_ITINERARY.test(code))) return null;
  return code.split('.').map((leg) => {
    const [departure = '', arrival = '', day] = leg.split('_');
    const [year = 0, month = 0, date = 0] = day?.split('-').map(Number) ?? [];
    return { departure, arrival, date: day ? new Date(year, month - 1, date) : null };
  });
};
