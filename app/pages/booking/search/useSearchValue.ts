import { useSelector } from 'react-redux';

import type { SearchedPassengers } from '#/models/booking/searchForm';
import { type TripType, TripTypes } from '#/models/booking/tripTypes';
import type { RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/bookingSearch';

import { ONE_ADULT } from '../shared/chooseParty';

/** What every search begins with. The tab is drawn ahead, and not again as it is filled in. */
const FIRST: { flightType: TripType; passengers: SearchedPassengers } = {
  flightType: TripTypes.ROUND_TRIP,
  passengers: ONE_ADULT,
};

const getShownSearch = (state: RootState) => ({ ...FIRST, ...getSearchForm(state) });

/** One field of the search. What draws it is rendered again for that field only. */
export const useSearchValue = <Field extends keyof ReturnType<typeof getShownSearch>>(
  field: Field,
) => useSelector((state: RootState) => getShownSearch(state)[field]);
