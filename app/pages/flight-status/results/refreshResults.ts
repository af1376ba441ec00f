/*
 * Repeats the last search in the background. It skips when there is none, one is loading or the
 * last one failed; a rejected request becomes undefined and dispatches nothing.
 */
import { ApiService } from '#/services/ApiService';
import { ActionTypes, type AppThunk } from '#/store/asyncActions';

/** If the request fails, the current results stay. */
export const refreshResults = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { lastSearch, loading, searchFailure } = getState().flightStatus;
  if (!lastSearch || loading || searchFailure) return;
  const { storefront, date, search } = lastSearch;
  const result = await ApiService.getFlightStatus(storefront, date, search).catch(() => undefined);
  if (result) dispatch({ type: ActionTypes.RETRIEVE_FLIGHT_STATUS.SUCCESS, search, result });
};
