import { type DateInput, toDate } from '#/config/dates';

import { PASSENGER_TYPE_CODES } from './passengerTypes';

/** How many people of each kind a search is for. */
export interface PassengerCounts {
  ADULT: number;
  CHILD: number;
  INFANT: number;
}

/** A2_C1_I0_PH0_PC0: two adults and a child. Pets are never part of a search. */
export const getTravelersCode = (passengers?: PassengerCounts | null): string => {
  if (!passengers) return '';
  const { ADULT, CHILD, INFANT } = passengers;
  const counts = { ADULT, CHILD, INFANT, PETS_IN_HOLD: 0, PETS_IN_CABIN: 0 };
  return Object.entries(PASSENGER_TYPE_CODES)
    .map(([kind, letters]) => letters + counts[kind as keyof typeof counts])
    .join('_');
};

interface ItineraryLeg {
  departure: string;
  arrival: string;
  date?: DateInput;
}

const NO_DATE = '0000-00-00';

/** MEX_CUN_2026-05-01.CUN_MEX_2026-05-08: a leg each, with or without its date. */
export const parseItinerary = (legs: readonly ItineraryLeg[], withoutDates = false): string =>
  legs
    .map(({ departure, arrival, date }) => {
      const day = date ? toDate(date).format('YYYY-MM-DD') : NO_DATE;
      return [departure, arrival, ...(withoutDates ? [] : [day])].join('_');
    })
    .join('.');
