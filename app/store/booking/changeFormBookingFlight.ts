import { isRouteUnavailable } from '#/models/booking/airportFilters';
import type { SearchedAirport } from '#/models/booking/searchForm';
import { change } from '#/reducers/form';
import type { AppThunk } from '#/store/asyncActions';

import { getSearchForm } from './bookingSearch';

type RouteField = 'origin' | 'destination';

/**
 * Sets the origin or the destination of the search. Clears the other one if there are no flights
 * between the two, and the fare family, because it was selected for the previous route.
 */
export const changeFormBookingFlight =
  (formId: 'bookAFlight', field: RouteField, airport: SearchedAirport): AppThunk =>
  (dispatch, getState) => {
    const values = getSearchForm(getState());
    const airports = getState().airport.airportsMapModel.getAllAirports();
    const otherField = field === 'origin' ? 'destination' : 'origin';
    const [previousAirport, otherAirport] = [values[field], values[otherField]];
    if (otherAirport && isRouteUnavailable(airports, airport.code, otherAirport.code)) {
      dispatch(change(formId, otherField, ''));
    }
    if (!previousAirport || previousAirport.code !== airport.code)
      dispatch(change(formId, 'fareFamily', null));
    dispatch(change(formId, field, airport));
  };
