import { useSelector } from 'react-redux';

import type { SearchedPassengers } from '#/models/booking/searchForm';
import { type TripType, TripTypes } from '#/models/booking/tripTypes';
import type { RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/booking/bookingSearch';

import { ONE_ADULT } from '../shared/openPassengerPicker';

/**
 * Initial values of each search. With them, the prerendered tab does not render again when the form
 * is prefilled.
 */
const DEFAULT_SEARCH: { flightType: TripType; passengers: SearchedPassengers } = {
  flightType: TripTypes.ROUND_TRIP,
  passengers: ONE_ADULT,
};

const getSearchWithDefaults = (state: RootState) => ({
  ...DEFAULT_SEARCH,
  ...getSearchForm(state),
});

export const useSearchValue = <Field extends keyof ReturnType<typeof getSearchWithDefaults>>(
  field: Field,
) => useSelector((state: RootState) => getSearchWithDefaults(state)[field]);
