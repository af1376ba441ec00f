import { useSelector } from 'react-redux';

import type { SearchedPassengers } from '#/models/booking/searchForm';
import { type TripType, TripTypes } from '#/models/booking/tripTypes';
import type { RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/bookingSearch';

import { ONE_ADULT } from '../shared/openPassengerPicker';

/** What every search begins with. The tab is drawn ahead, and not again as it is filled in. */
const DEFAULT_SEARCH: { flightType: TripType; passengers: SearchedPassengers } = {
  flightType: TripTypes.ROUND_TRIP,
  passengers: ONE_ADULT,
};

const getSearchWithDefaults = (state: RootState) => ({
  ...DEFAULT_SEARCH,
  ...getSearchForm(state),
});

/** One field of the search. What draws it is rendered again for that field only. */
export const useSearchValue = <Field extends keyof ReturnType<typeof getSearchWithDefaults>>(
  field: Field,
) => useSelector((state: RootState) => getSearchWithDefaults(state)[field]);
