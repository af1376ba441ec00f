import { formatDateSmall } from '#/config/dates';
import TranslateManager from '#/config/TranslateManager';
import { TripTypes } from '#/models/booking/tripTypes';
import type { FlightSearch } from '#/reducers/bookingState';

import { getPassengersDescription } from '#/components/purchase/getPassengersDescription';
import { replacePastDates } from '../shared/replacePastDates';

export interface RecentSearchRow {
  from: string;
  to: string;
  passengers: string;
  date: string;
  flightType: string;
  search: FlightSearch;
}

/** Dates that have passed are replaced, as the new search will replace them, too. */
const formatDates = ({ flightType, ...dates }: FlightSearch, language: string): string => {
  const { departing, returning } = replacePastDates({ ...dates, returning: dates.returning ?? '' });
  const from = formatDateSmall(departing, language);
  if (flightType !== TripTypes.ROUND_TRIP || !returning) return from;
  return [
    TranslateManager.get('NATIVE_BOOKING_RECENT_SEARCH_FROM'),
    from,
    TranslateManager.get('NATIVE_BOOKING_RECENT_SEARCH_TO'),
    formatDateSmall(returning, language),
  ].join(' ');
};

const toRow = (search: FlightSearch, language: string): RecentSearchRow => ({
  from: search.origin.code,
  to: search.destination.code,
  passengers: getPassengersDescription(search.passengers, ' / '),
  date: formatDates(search, language),
  flightType: search.flightType,
  search,
});

/** If two searches would look the same, only the latest is returned. */
export const getRecentSearchRows = (
  searches: readonly FlightSearch[],
  language: string,
): RecentSearchRow[] => {
  const rows = new Map<string, RecentSearchRow>();
  for (const search of searches) {
    const row = toRow(search, language);
    const { search: _prop, ...visibleFields } = row;
    const key = JSON.stringify(visibleFields);
    if (!rows.has(key)) rows.set(key, row);
  }
  return [...rows.values()];
};
