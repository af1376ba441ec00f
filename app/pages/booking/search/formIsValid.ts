import type { SearchForm } from '#/models/booking/searchForm';
import { TripTypes } from '#/models/booking/tripTypes';
import type { FlightSearch } from '#/reducers/bookingState';

export const formIsValid = (values: SearchForm): values is SearchForm & FlightSearch => {
  const { origin, destination, departing, returning, passengers, flightType } = values;
  const hasReturn = flightType !== TripTypes.ROUND_TRIP || Boolean(returning);
  return Boolean(origin && destination && departing && passengers && flightType && hasReturn);
};
