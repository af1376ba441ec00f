import { type ActionWith, createReducer } from './createReducer';

export const UPDATE_STORED_PASSENGER_DETAILS = 'UPDATE_STORED_PASSENGER_DETAILS';

export type StoredPassengerDetailsState = Record<string, unknown>;

export const updateStoredPassengerDetails = (payload: StoredPassengerDetailsState) => ({
  type: UPDATE_STORED_PASSENGER_DETAILS,
  payload,
});

export default createReducer<StoredPassengerDetailsState>(
  {},
  {
    [UPDATE_STORED_PASSENGER_DETAILS]: (
      state,
      { payload }: ActionWith<{ payload: StoredPassengerDetailsState }>,
    ) => ({ ...state, ...payload }),
  },
);
