import { type ActionWith, createReducer } from './createReducer';

const UPDATE_STORED_PASSENGER_DETAILS = 'UPDATE_STORED_PASSENGER_DETAILS';

type StoredPassengerDetailsState = Record<string, unknown>;

export const updateStoredPassengerDetails = (payload: StoredPassengerDetailsState) =>
  ({ type: UPDATE_STORED_PASSENGER_DETAILS, payload }) as const;

export default createReducer<StoredPassengerDetailsState>()(
  {},
  {
    [UPDATE_STORED_PASSENGER_DETAILS]: (
      state,
      { payload }: ActionWith<{ payload: StoredPassengerDetailsState }>,
    ) => ({ ...state, ...payload }),
  },
);
