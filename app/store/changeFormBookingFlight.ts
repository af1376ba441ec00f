import { isRouteUnavailable } from '#/models/booking/airportFilters';
import type { SearchedAirport } from '#/models/booking/searchForm';
import { change } from '#/reducers/form';
import type { AppThunk } from '#/store/asyncActions';
import { getSearchForm } from '#/store/bookingSearch';

type End = 'origin' | 'destination';

/**
 * Sets one end of the search. The other end is emptied when nobody can fly between the two; the fare family was chosen
 * for the route before.
 */
export const changeFormBookingFlight =
  (formId: 'bookAFlight', field: End, airport: SearchedAirport): AppThunk =>
  (dispatch, getState) => {
    const values = getSearchForm(getState());
    const airports = getState().airport.airportsMapModel.getAllAirports();
    const otherField = field === 'origin' ? 'destination' : 'origin';
    const [before, other] = [values[field], values[otherField]];
    if (other && isRouteUnavailable(airports, airport.code, other.code)) {
      dispatch(change(formId, otherField, ''));
    }
    if (!before || before.code !== airport.code) dispatch(change(formId, 'fareFamily', null));
    dispatch(change(formId, field, airport));
  };
