import { ApiService } from '#/services/ApiService';
import { ActionTypes, type AppThunk } from '#/store/asyncActions';

/** Reads anew how the flights stand that were found. What cannot be read stays as it is. */
export const refreshResults = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { lastSearch, loading, searchFailure } = getState().flightStatus;
  if (!lastSearch || loading || searchFailure) return;
  const { storefront, date, search } = lastSearch;
  const result = await ApiService.getFlightStatus(storefront, date, search).catch(() => undefined);
  if (result) dispatch({ type: ActionTypes.RETRIEVE_FLIGHT_STATUS.SUCCESS, search, result });
};
