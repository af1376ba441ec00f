import { lookupTypes } from '#/services/lookupTypes';

import { ProfileActionTypes } from '../actionTypes';
import { ActionTypes } from '../asyncActionTypes';
import { type ActionWith, createReducer } from '../createReducer';
import { StoredFormActionTypes } from './actionTypes';

type FormValues = Record<string, unknown>;

export interface FlightStatusSearch {
  lookupType?: string;
  dayOfSearch?: string;
  flightNumber?: unknown;
  origin?: unknown;
  destination?: unknown;
  timestamp?: string;
}

interface StoredFormState {
  payment: FormValues;
  passengerDetail: FormValues;
  flighStatusDetails: FlightStatusSearch;
}

type Values = ActionWith<{ payload: FormValues }>;

const initialState: StoredFormState = {
  payment: {},
  passengerDetail: {},
  flighStatusDetails: {
    lookupType: lookupTypes.AIRPORTS,
    dayOfSearch: 'TODAY',
    flightNumber: '',
    origin: '',
    destination: '',
    timestamp: '',
  },
};

/**
 * The next user of the device must not see the payment and search data. The details that a guest
 * has entered stay.
 */
const resetExceptGuestDetails = ({ passengerDetail }: StoredFormState): StoredFormState => ({
  ...initialState,
  passengerDetail,
});

export default createReducer<StoredFormState>()(initialState, {
  [StoredFormActionTypes.SET_STORED_FORM_PAYMENT]: (state, { payload }: Values) => ({
    ...state,
    payment: { ...payload },
  }),
  [ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS]: resetExceptGuestDetails,
  [ProfileActionTypes.SESSION_ENDED]: resetExceptGuestDetails,
  [StoredFormActionTypes.SET_STORED_FORM_PASSENGER_DETAIL]: (state, { payload }: Values) => ({
    ...state,
    passengerDetail: { ...payload },
  }),
  [StoredFormActionTypes.SET_STORED_FORM_FLIGHT_STATUS_FORM]: (
    state,
    { payload }: ActionWith<{ payload: FlightStatusSearch }>,
  ) => {
    const { lookupType, dayOfSearch, flightNumber, origin, destination, timestamp } = payload;
    return {
      ...state,
      flighStatusDetails: {
        lookupType,
        dayOfSearch,
        flightNumber,
        origin,
        destination,
        timestamp,
      },
    };
  },
});
