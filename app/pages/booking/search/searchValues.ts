import { toDate } from '#/config/dates';
import type { SearchedPassengers, SearchForm } from '#/models/booking/searchForm';
import { TripTypes } from '#/models/booking/tripTypes';
import type { FlightSearch } from '#/reducers/booking';

/** Who travels until somebody says otherwise. */
export const ONE_ADULT: SearchedPassengers = { ADULT: 1, CHILD: 0, INFANT: 0 };

const ISO_DAY = 'YYYY-MM-DD';

/**
 * The days of a search as they can still be flown: one that is over becomes tomorrow, and nobody returns before they
 * have left.
 */
export const renewDates = ({
  departing,
  returning,
}: Pick<SearchForm, 'departing' | 'returning'>): Pick<SearchForm, 'departing' | 'returning'> => {
  const today = toDate().format(ISO_DAY);
  const renew = (day?: string) =>
    day && day < today ? toDate().add(1, 'day').format(ISO_DAY) : day;
  const departure = renew(departing);
  const way = renew(returning);
  return {
    departing: departure,
    returning: departure && way && way < departure ? departure : way,
  };
};

/** Whether all is there that a search needs. */
export const formIsValid = (values: SearchForm): values is SearchForm & FlightSearch => {
  const { origin, destination, departing, returning, passengers, flightType } = values;
  const hasReturn = flightType !== TripTypes.ROUND_TRIP || Boolean(returning);
  return Boolean(origin && destination && departing && passengers && flightType && hasReturn);
};
