import { type ActionWith, createReducer } from './createReducer';
import { hideField } from './hideField';

const UPDATE_STORED_PASSENGER_DETAILS = 'UPDATE_STORED_PASSENGER_DETAILS';

type StoredPassengerDetailsState = Record<string, unknown>;

/** The payload stays out of logs and copies: travel documents may be among it. */
export const updateStoredPassengerDetails = (payload: StoredPassengerDetailsState) =>
  hideField({ type: UPDATE_STORED_PASSENGER_DETAILS, payload }, 'payload');

export default createReducer<StoredPassengerDetailsState>()(
  {},
  {
    [UPDATE_STORED_PASSENGER_DETAILS]: (
      state,
      { payload }: ActionWith<{ payload: StoredPassengerDetailsState }>,
    ) => ({ ...state, ...payload }),
  },
);
