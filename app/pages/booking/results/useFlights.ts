import { useState } from 'react';
import { useSelector } from 'react-redux';

import { type LoadState, useLoad } from '#/components/page/useLoad';
import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import { Navigation, useScreenId } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { getBookingDepartingDate, getNextLegSearchKey } from '#/store/booking/bookingResults';
import { getBookingStatus } from '#/store/booking/bookingStatus';

import { type LegSearch, searchFlights } from './searchFlights';

/**
 * Returns the key of the search. It no longer changes once the page closes, as the search form may
 * then move to another date.
 */
const useSearchKey = (legIndex: number): string => {
  const screenId = useScreenId();
  const currentKey = useSelector(legIndex === 0 ? getBookingDepartingDate : getNextLegSearchKey);
  const [searchedKey, setSearchedKey] = useState(currentKey);
  if (searchedKey === currentKey || !Navigation.isOpen(screenId)) return searchedKey;
  setSearchedKey(currentKey);
  return currentKey;
};

/**
 * Loads the flights of the searched dates. While expired prices are updated, the old flights are
 * removed, so that the user cannot select them.
 */
export const useFlights = (legSearch: LegSearch): LoadState<DetailedFaresUIModel> => {
  const search = useLoad(useSearchKey(legSearch.legIndex), (dispatch) =>
    dispatch(searchFlights(legSearch)),
  );
  const isWaiting = search.isLoading || search.failure !== undefined;
  // `isWaiting` is checked first, so that the status is read again when a search begins: the cart
  // expires without a change of the state.
  const hasExpiredFlights = useSelector(
    (state: RootState) => isWaiting && getBookingStatus(state) === 'expired',
  );
  return hasExpiredFlights ? { ...search, data: undefined } : search;
};
