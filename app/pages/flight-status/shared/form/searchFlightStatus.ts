import { toDate } from '#/config/dates';
import TranslateManager from '#/config/TranslateManager';
import { searchDaysValues } from '#/models/forms/searchDays';
import { lookupTypes } from '#/services/lookupTypes';
import { retrieveFlightStatus } from '#/store/api/flightActions';
import { setStoredFormFlightStatus } from '#/store/appActions';
import type { AppThunk } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { setFlightDate } from '#/store/trips/flightStatusActions';

import type { SearchValues } from './searchValues';

const DATE = 'YYYY-MM-DD';

export const searchFlightStatus =
  (values: SearchValues): AppThunk =>
  (dispatch, getState) => {
    const { lookupType, dayOfSearch, flightNumber } = values;
    const origin = values.origin && values.origin.code;
    const destination = values.destination && values.destination.code;
    const isByNumber = lookupType === lookupTypes.FLIGHT_NUMBER;
    const date = toDate().add(searchDaysValues[dayOfSearch], 'day').format(DATE);

    void dispatch(
      retrieveFlightStatus(
        getState().storefront.storefront,
        date,
        isByNumber ? { flightNumber, date } : { origin, destination, date },
      ),
    );
    dispatch(
      TrackingActions.trackEventFlightStatus({
        searchBy: isByNumber ? flightNumber : `${origin} | ${destination}`,
        dateSearched: TranslateManager.get(`NATIVE_FLIGHTSTATUS_${dayOfSearch}`),
      }),
    );
    dispatch(setStoredFormFlightStatus({ ...values, timestamp: toDate().format(DATE) }));
    dispatch(setFlightDate(date));
  };
