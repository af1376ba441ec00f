import { dayjs } from '#/config/dates';
import TranslateManager from '#/config/TranslateManager';
import { TripTypes } from '#/models/booking/tripTypes';
import type { FlightSearch } from '#/reducers/booking';

import { getPassengersDescription } from '../shared/getPassengersDescription';
import { renewDates } from '../shared/renewDates';

/** An earlier search as its card shows it. */
export interface RecentSearchRow {
  from: string;
  to: string;
  passengers: string;
  date: string;
  flightType: string;
  /** The search itself. */
  prop: FlightSearch;
}

/** The days on which the search will look now. */
const describeDates = ({ flightType, ...dates }: FlightSearch): string => {
  const { departing, returning } = renewDates({ ...dates, returning: dates.returning ?? '' });
  const from = dayjs(departing).format('DD MMM');
  if (flightType !== TripTypes.ROUND_TRIP || !returning) return from;
  return [
    TranslateManager.get('NATIVE_BOOKING_RECENT_SEARCH_FROM'),
    from,
    TranslateManager.get('NATIVE_BOOKING_RECENT_SEARCH_TO'),
    dayjs(returning).format('DD MMM'),
  ].join(' ');
};

const toRow = (search: FlightSearch): RecentSearchRow => ({
  from: search.origin.code,
  to: search.destination.code,
  passengers: getPassengersDescription(search.passengers, ' / '),
  date: describeDates(search),
  flightType: search.flightType,
  prop: search,
});

/** Searches whose cards would look the same count once, by the latest. */
export const getRecentSearchRows = (searches: readonly FlightSearch[]): RecentSearchRow[] => {
  const rows = new Map<string, RecentSearchRow>();
  for (const search of searches) {
    const row = toRow(search);
    const { prop: _prop, ...shown } = row;
    const key = JSON.stringify(shown);
    if (!rows.has(key)) rows.set(key, row);
  }
  return [...rows.values()];
};
