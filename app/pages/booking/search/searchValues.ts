import type { SearchedPassengers, SearchForm } from '#/models/booking/searchForm';
import { TripTypes } from '#/models/booking/tripTypes';
import type { FlightSearch } from '#/reducers/booking';

/** Who travels until somebody says otherwise. */
export const ONE_ADULT: SearchedPassengers = { ADULT: 1, CHILD: 0, INFANT: 0 };

/** Whether all is there that a search needs. */
export const formIsValid = (values: SearchForm): values is SearchForm & FlightSearch => {
  const { origin, destination, departing, returning, passengers, flightType } = values;
  const hasReturn = flightType !== TripTypes.ROUND_TRIP || Boolean(returning);
  return Boolean(origin && destination && departing && passengers && flightType && hasReturn);
};
