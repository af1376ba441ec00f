import { useState } from 'react';
import { useSelector } from 'react-redux';

import { type LoadState, useLoad } from '#/components/page/useLoad';
import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import { Navigation, useScreenId } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { getBookingDepartingDate, getNextLegSearchKey } from '#/store/bookingResults';
import { getBookingStatus } from '#/store/bookingStatus';

import { type LegSearch, searchFlights } from './searchFlights';

/** What is searched for, until the page closes: the form below it may move on to another day then. */
const useSearchKey = (legIndex: number): string => {
  const screenId = useScreenId();
  const wanted = useSelector(legIndex === 0 ? getBookingDepartingDate : getNextLegSearchKey);
  const [searched, setSearched] = useState(wanted);
  if (searched === wanted || !Navigation.isOpen(screenId)) return searched;
  setSearched(wanted);
  return wanted;
};

/** The flights of the searched days. Who asks for today's prices sees no former ones meanwhile, nor takes them. */
export const useFlights = (asked: LegSearch): LoadState<DetailedFaresUIModel> => {
  const search = useLoad(useSearchKey(asked.legIndex), (dispatch) =>
    dispatch(searchFlights(asked)),
  );
  const isWaiting = search.isLoading || search.failure !== undefined;
  // Asked anew as the waiting begins: the cart expires without a change of the state.
  const hasFormer = useSelector(
    (state: RootState) => isWaiting && getBookingStatus(state) === 'expired',
  );
  return hasFormer ? { ...search, data: undefined } : search;
};
