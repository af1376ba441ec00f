import { itsSameCountryAirport } from '#/models/booking/airportFilters';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { change, getFormValues } from '#/reducers/form';
import type { AppThunk } from '#/store/asyncActions';

type End = 'origin' | 'destination';
type Airport = { code: string };

/** Sets one end of the search and empties the other one when no flights are sold between the two. */
export const changeFormBookingFlight =
  (formId: string, field: End, airport: Airport): AppThunk =>
  (dispatch, getState) => {
    const values = getFormValues(getState(), formId) as Partial<Record<End, Airport | ''>>;
    const airports = getState().airport.airportsMapModel.getAllAirports();
    const other = field === 'origin' ? 'destination' : 'origin';
    const [from, to] =
      field === 'origin' ? [airport, values.destination] : [values.origin, airport];

    if (values.origin && values.destination && from && to) {
      const isClosed = itsSameCountryAirport(airports, from.code, to.code);
      if (isClosed) dispatch(change(BOOK_A_FLIGHT_FORM_ID, other, ''));
    }
    dispatch(change(BOOK_A_FLIGHT_FORM_ID, field, airport));
  };
